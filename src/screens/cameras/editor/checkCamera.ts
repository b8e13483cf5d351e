import type { CameraRecord } from '@/store/types';
import { cameraStrings } from '@/strings';

export type CameraForm = Partial<CameraRecord>;

const OTHER_TYPE = '0';

/** Returns the message for the first missing field, or undefined if the camera can be saved. */
export function findCameraError(camera: CameraForm): string | undefined {
  const has = (...fields: (keyof CameraForm)[]) =>
    fields.every((field) => String(camera[field] ?? '').trim() !== '');
  if (!has('name')) return cameraStrings.errNullNameCamera;
  if (!has('roomid') || String(camera.roomid) === '-1') return cameraStrings.errNullRoom;
  if (!has('user', 'pass')) return cameraStrings.errNullUserOrPass;
  if (!has('ip', 'port') && !has('dns', 'port2')) return cameraStrings.errNullIpDns;
  if (camera.type !== OTHER_TYPE && !has('channel')) return cameraStrings.errNullChannelCamera;
  return undefined;
}
