import { connection } from '@/connection';
import { speaker } from '@/connection/commands/speaker';
import { getDeviceName, getRealTypeDevice } from '@/devices';
import { hasSucceeded, type Outcome, runUnderVeil } from '@/handles/feedback';
import { deviceKey } from '@/store/automations/outputActions';
import { nodeKey } from '@/store/selectors/deviceSelectors';
import type { ApiResult, DeviceRecord } from '@/store/types';
import { deviceStrings, groupStrings } from '@/strings';
import { isRemote, withoutRepeats } from './moveDevices';

const isDone = hasSucceeded;

export const renameDevice = (device: DeviceRecord, name: string): Promise<Outcome> =>
  device.type === 'SPEAKER'
    ? tell(() => speaker.rename(device.devid, name), deviceStrings.successEditNameDevice)
    : renameRecord(device, name);

/** The same for the home's record alone, also of a speaker, which has a name of its own besides. */
export const renameRecord = (device: DeviceRecord, name: string): Promise<Outcome> => {
  const { devid, remoteid } = device;
  return tell(
    () =>
      isRemote(device)
        ? connection.addOrEditRemote([{ remoteid, name }])
        : connection.updateInfoDevices([{ devid, name }]),
    deviceStrings.successEditNameDevice,
  );
};

/** The icon also tells what the device switches. */
export function changeIcon(device: DeviceRecord, iconkey: string): Promise<Outcome> {
  const change = { devid: device.devid, iconkey, real_type: getRealTypeDevice(device, iconkey) };
  return tell(() => connection.updateInfoDevices([change]), deviceStrings.successEditIconDevice);
}

const tell = (request: () => Promise<ApiResult>, done: string) => runUnderVeil(request, { done, isDone });

/** All endpoints of the physical devices that these belong to: they can only leave together. */
export function withWholeDevices(chosen: readonly DeviceRecord[], all: readonly DeviceRecord[]) {
  const nodes = new Set(chosen.filter(({ macdev }) => macdev).map(nodeKey));
  return withoutRepeats([
    ...all.filter((device) => nodes.has(nodeKey(device)) && !isRemote(device)),
    ...chosen.filter(({ macdev }) => !macdev),
  ]);
}

const NAMED_UP_TO = 12;

/** What to ask before a deletion. It begins with what the user hasn't ticked, since that goes too. */
export function deletionQuestion(chosen: readonly DeviceRecord[], all: readonly DeviceRecord[]): string {
  const devices = withWholeDevices(
    chosen.filter((device) => !isRemote(device)),
    all,
  );
  const ticked = new Set(chosen.map(deviceKey));
  const isTicked = (device: DeviceRecord) => ticked.has(deviceKey(device));
  const leaving = [
    ...devices.filter((device) => !isTicked(device)),
    ...devices.filter(isTicked),
    ...chosen.filter(isRemote),
  ];
  if (leaving.length < 2) return deviceStrings.confirmDeleteDevice;
  const names = leaving.slice(0, NAMED_UP_TO).map((device) => getDeviceName(device).replace('\n', ' '));
  const more = leaving.length > NAMED_UP_TO ? '…' : '';
  return `${groupStrings.willBeDeleted(leaving.length)}:\n${names.join(', ')}${more}`;
}

/** Takes devices and IR remotes out of the home. Each kind has a request of its own; both go out at once. */
export function deleteDevices(chosen: readonly DeviceRecord[], all: readonly DeviceRecord[]) {
  const devices = chosen.filter((device) => !isRemote(device));
  const remotes = chosen.filter(isRemote).flatMap(({ remoteid }) => remoteid ?? []);
  return [
    ...(devices.length
      ? [runUnderVeil(() => connection.deleteDevices(withWholeDevices(devices, all)), { isDone })]
      : []),
    ...(remotes.length ? [runUnderVeil(() => connection.deleteRemotes(remotes), { isDone })] : []),
  ];
}
