import { explainDeniedPermission } from '@/handles/explainDeniedPermission';
import { permissions } from '@/platform/phone/permissions';
import { type PickedFile, pickPicture } from '@/platform/phone/pickPicture';
import { commonStrings } from '@/strings';

/**
 * Lets the user take or pick a picture. Resolves to undefined if there is none, for example after a refused permission.
 */
export async function choosePicture(
  from: 'camera' | 'album',
  size: { width: number; height: number },
): Promise<PickedFile | undefined> {
  const kind = from === 'camera' ? 'camera' : 'photo';
  const before = await permissions.check(kind);
  // The album also opens if the app has never asked for the permission.
  const mayOpen = before === 'authorized' || (before === 'undetermined' && from === 'album');
  const state = mayOpen ? before : await permissions.request(kind);
  if (state === 'denied' || state === 'restricted') {
    // A user who has just refused the first request needs no explanation.
    if (before !== 'undetermined')
      explainDeniedPermission(
        from === 'camera' ? commonStrings.permissionsCamera : commonStrings.permissionsPhoto,
      );
    return undefined;
  }
  return pickPicture(from, size).catch(() => undefined);
}
