import { connection } from '@/connection';
import { speaker } from '@/connection/commands/speaker';
import { getRealTypeDevice } from '@/devices';
import { runUnderVeil } from '@/handles/feedback';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { isRemote } from '../moveDevices';

/** Resolves with whether the device has its new name. */
export async function renameDevice(device: DeviceRecord, name: string): Promise<boolean> {
  const { devid, remoteid } = device;
  const rename = () => {
    if (device.type === 'SPEAKER') return speaker.rename(devid, name);
    return isRemote(device)
      ? connection.addOrEditRemote([{ remoteid, name }])
      : connection.updateInfoDevices([{ devid, name }]);
  };
  const { isDone } = await runUnderVeil(rename, { done: deviceStrings.successEditNameDevice });
  return isDone;
}

/** The icon also tells what the device switches. */
export async function changeIcon(device: DeviceRecord, iconkey: string): Promise<boolean> {
  const change = { devid: device.devid, iconkey, real_type: getRealTypeDevice(device, iconkey) };
  const { isDone } = await runUnderVeil(() => connection.updateInfoDevices([change]), {
    done: deviceStrings.successEditIconDevice,
  });
  return isDone;
}

/** All endpoints of the physical devices that these belong to: they can only leave together. */
export function withWholeDevices(chosen: readonly DeviceRecord[], all: readonly DeviceRecord[]) {
  const macs = new Set(chosen.flatMap(({ macdev }) => macdev || []));
  return [
    ...all.filter(({ macdev }) => macdev && macs.has(macdev)),
    ...chosen.filter(({ macdev }) => !macdev),
  ];
}
