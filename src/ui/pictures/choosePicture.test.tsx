/*
 * Checks how `choosePicture` combines the permission before and after a request with the source of
 * the picture. The permission calls, the picker and the alert are all replaced, so each row
 * depends only on that logic.
 */
import { overlays } from '@/handles/overlays';
import { permissions } from '@/platform/phone/permissions';
import type { PermissionState } from '@/platform/phone/permissions.types';
import * as picker from '@/platform/phone/pickPicture';
import { choosePicture } from './choosePicture';

// In the last row the request would be refused, yet a picture comes back, because the album opens
// without a request when the state is "undetermined".
test.each<['camera' | 'album', PermissionState, PermissionState, boolean, boolean]>([
  ['camera', 'denied', 'authorized', true, false],
  ['camera', 'denied', 'denied', false, true],
  ['camera', 'undetermined', 'denied', false, false],
  ['album', 'undetermined', 'denied', true, false],
])(
  '`choosePicture("%s")` with permission "%s", and "%s" after a request, returns a picture: %s, explains the refusal: %s',
  async (from, before, afterRequest, hasPicture, isExplained) => {
    const alert = jest.fn();
    overlays.customAlert = { alert, close() {} };
    jest.spyOn(permissions, 'check').mockResolvedValue(before);
    jest.spyOn(permissions, 'request').mockResolvedValue(afterRequest);
    const picture = { path: 'a.jpg', name: 'a.jpg' };
    // The picker always succeeds here, so an undefined result can only come from a refused
    // permission.
    jest.spyOn(picker, 'pickPicture').mockResolvedValue(picture as never);
    expect(await choosePicture(from, { width: 1, height: 1 })).toEqual(hasPicture ? picture : undefined);
    expect(alert).toHaveBeenCalledTimes(isExplained ? 1 : 0);
  },
);
