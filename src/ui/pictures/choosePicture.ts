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
  if (before === 'denied' || before === 'restricted') {
    tellRefused(from === 'camera' ? commonStrings.permissionsCamera : commonStrings.permissionsPhoto);
    return undefined;
  }
  const state = before === 'undetermined' && from === 'camera' ? await permissions.request(kind) : before;
  // The user has just refused it.
  if (state === 'denied' || state === 'restricted') return undefined;
  return pickPicture(from, size).catch(() => undefined);
}
