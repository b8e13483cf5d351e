import { DEVICE_TYPE } from '@/devices';
import type { DeviceRecord } from '@/store/types';

/** What a device mainly does. */
export const mainTrait = ({ traits }: DeviceRecord): string | undefined =>
  traits?.find(({ is_main }) => is_main)?.name;

/** Whether the devices can be switched together: all of one type, and lights that dim or change colour alike. */
export function isOneKind([first, ...others]: readonly DeviceRecord[]): boolean {
  return others.every(
    (device) =>
      device.type === first.type &&
      (first.type !== DEVICE_TYPE.LIGHT || (!!mainTrait(first) && mainTrait(device) === mainTrait(first))),
  );
}
