import { connection } from '@/connection';
import { isIr } from '@/devices';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { indexBy } from '@/store/selectors/lookups';
import type { DeviceRecord, Id } from '@/store/types';

/** Room id of devices without a room, and group id of devices without a group. */
export const UNASSIGNED_ID = '-1';

/** Whether the record is an IR remote. An IR blaster has the same type, but counts as a device. */
export const isRemote = (record: DeviceRecord): boolean => isIr(record) && !!record.remoteid;

/** Removes devices with a repeated id. Two endpoints may share an id, but a hub accepts each id only once. */
export const removeDuplicates = (devices: readonly DeviceRecord[]): DeviceRecord[] => [
  ...indexBy(devices, ({ devid }) => devid).values(),
];

/**
 * Moves devices and IR remotes to a room. Each kind has its own request and its own banner after a success; both
 * requests are sent at once.
 */
export function moveDevices(
  records: readonly DeviceRecord[],
  roomid: Id,
  done: { devices?: string; remotes?: string },
) {
  const remotes = records.filter(isRemote).map(({ remoteid }) => ({ remoteid, roomid }));
  const devices = removeDuplicates(records.filter((record) => !isRemote(record))).map(({ devid }) => ({
    devid,
    roomid,
  }));
  return [
    ...(devices.length
      ? [
          runWithLoading(() => connection.updateInfoDevices(devices), {
            done: done.devices,
            isDone: hasSucceeded,
          }),
        ]
      : []),
    ...(remotes.length
      ? [
          runWithLoading(() => connection.addOrEditRemote(remotes), {
            done: done.remotes,
            isDone: hasSucceeded,
          }),
        ]
      : []),
  ];
}
