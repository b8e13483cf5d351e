import { DEVICE_TYPE } from '@/devices';
import type { DeviceRecord } from '@/store/types';

export const getMainTraitName = ({ traits }: DeviceRecord): string | undefined =>
  traits?.find(({ is_main }) => is_main)?.name;

/** Whether the devices can form a group: they have the same type and, if they are lights, the same main trait. */
export function canBeGrouped([first, ...others]: readonly DeviceRecord[]): boolean {
  return others.every(
    (device) =>
      device.type === first.type &&
      (first.type !== DEVICE_TYPE.LIGHT ||
        (!!getMainTraitName(first) && getMainTraitName(device) === getMainTraitName(first))),
  );
}
