import { getMacHcFromHcs } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import type { DeviceRecord } from '@/store/types';

/** Returns the device with the address of the hub that currently manages it, because settings are sent to that hub. */
export function useDeviceWithCurrentHub(device: DeviceRecord): DeviceRecord {
  const hcs = useAppSelector(({ homeConfig }) => homeConfig.hcs);
  return { ...device, machc: getMacHcFromHcs(device, hcs) };
}
