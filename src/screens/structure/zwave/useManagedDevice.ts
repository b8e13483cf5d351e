import { getMacHcFromHcs } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import type { DeviceRecord } from '@/store/types';

/** The device with the hub that manages it now, which gets what is set. */
export function useManagedDevice(device: DeviceRecord): DeviceRecord {
  const hcs = useAppSelector(({ homeConfig }) => homeConfig.hcs);
  return { ...device, machc: getMacHcFromHcs(device, hcs) };
}
