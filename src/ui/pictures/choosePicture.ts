import { tellRefused } from '@/handles/tellRefused';
import { permissions } from '@/platform/phone/permissions';
import { type PickedFile, pickPicture } from '@/platform/phone/pickPicture';
import { commonStrings } from '@/strings';

/** Resolves with nothing when there is no picture in the end, for whatever reason. */
export async function choosePicture(
  from: 'camera' | 'album',
  size: { width: number; height: number },
): Promise<PickedFile | undefined> {
  const kind = from === 'camera' ? 'camera' : 'photo';
  const before = await permissions.check(kind);
  // An album opens for whoever was never asked.
  const mayOpen = before === 'authorized' || (before === 'undetermined' && from === 'album');
  const state = mayOpen ? before : await permissions.request(kind);
  if (state === 'denied' || state === 'restricted') {
    // Who was asked for the first time knows.
    if (before !== 'undetermined')
      tellRefused(from === 'camera' ? commonStrings.permissionsCamera : commonStrings.permissionsPhoto);
    return undefined;
  }
  return pickPicture(from, size).catch(() => undefined);
}
