import { connection } from '@/connection';
import { speaker } from '@/connection/commands/speaker';
import { getDeviceName, getRealTypeDevice } from '@/devices';
import { hasSucceeded, type RequestOutcome, runWithLoading } from '@/handles/feedback';
import { getDeviceKey } from '@/store/automations/outputActions';
import { getNodeKey } from '@/store/selectors/deviceSelectors';
import type { ApiResult, DeviceRecord } from '@/store/types';
import { deviceStrings, groupStrings } from '@/strings';
import { isRemote, removeDuplicates } from './moveDevices';

const isDone = hasSucceeded;

export const renameDevice = (device: DeviceRecord, name: string): Promise<RequestOutcome> =>
  device.type === 'SPEAKER'
    ? sendChange(() => speaker.rename(device.devid, name), deviceStrings.successEditNameDevice)
    : renameRecord(device, name);

/** Changes the name in the home's record, even for a speaker. `renameDevice` changes the name stored in the speaker. */
export const renameRecord = (device: DeviceRecord, name: string): Promise<RequestOutcome> => {
  const { devid, remoteid } = device;
  return sendChange(
    () =>
      isRemote(device)
        ? connection.addOrEditRemote([{ remoteid, name }])
        : connection.updateInfoDevices([{ devid, name }]),
    deviceStrings.successEditNameDevice,
  );
};

/** Changes a device's icon, and with it the kind of appliance that the device switches. */
export function changeIcon(device: DeviceRecord, iconkey: string): Promise<RequestOutcome> {
  const change = { devid: device.devid, iconkey, real_type: getRealTypeDevice(device, iconkey) };
  return sendChange(() => connection.updateInfoDevices([change]), deviceStrings.successEditIconDevice);
}

const sendChange = (request: () => Promise<ApiResult>, done: string) =>
  runWithLoading(request, { done, isDone });

/** Adds the other endpoints of the same physical devices, because they can only be removed together. */
export function withAllEndpoints(chosen: readonly DeviceRecord[], all: readonly DeviceRecord[]) {
  const nodes = new Set(chosen.filter(({ macdev }) => macdev).map(getNodeKey));
  return removeDuplicates([
    ...all.filter((device) => nodes.has(getNodeKey(device)) && !isRemote(device)),
    ...chosen.filter(({ macdev }) => !macdev),
  ]);
}

const MAX_NAMES = 12;

/**
 * Returns the question that confirms a deletion, with the names of all deleted devices. Devices that are deleted
 * without being selected come first, so that the user notices them.
 */
export function getDeletionQuestion(chosen: readonly DeviceRecord[], all: readonly DeviceRecord[]): string {
  const devices = withAllEndpoints(
    chosen.filter((device) => !isRemote(device)),
    all,
  );
  const selectedKeys = new Set(chosen.map(getDeviceKey));
  const isSelected = (device: DeviceRecord) => selectedKeys.has(getDeviceKey(device));
  const deleted = [
    ...devices.filter((device) => !isSelected(device)),
    ...devices.filter(isSelected),
    ...chosen.filter(isRemote),
  ];
  const names = deleted.slice(0, MAX_NAMES).map((device) => getDeviceName(device).replace('\n', ' '));
  if (names.length < 2)
    return `${deviceStrings.confirmDeleteDevice}\n${deviceStrings.removedFromAutomations(names[0])}`;
  const more = deleted.length > MAX_NAMES ? '…' : '';
  return `${groupStrings.willBeDeleted(deleted.length)}:\n${names.join(', ')}${more}`;
}

/** Deletes devices and IR remotes from the home. Each kind has its own request; both are sent at once. */
export function deleteDevices(chosen: readonly DeviceRecord[], all: readonly DeviceRecord[]) {
  const devices = chosen.filter((device) => !isRemote(device));
  const remotes = chosen.filter(isRemote).flatMap(({ remoteid }) => remoteid ?? []);
  return [
    ...(devices.length
      ? [runWithLoading(() => connection.deleteDevices(withAllEndpoints(devices, all)), { isDone })]
      : []),
    ...(remotes.length ? [runWithLoading(() => connection.deleteRemotes(remotes), { isDone })] : []),
  ];
}
