import { connection } from '@/connection';
import { isIr } from '@/devices';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { firstBy } from '@/store/selectors/lookups';
import type { DeviceRecord, Id } from '@/store/types';

/** The room of what is in none, and likewise the group. */
export const NOWHERE = '-1';

/** A blaster is of the same type as its remotes, but a device like any other. */
export const isRemote = (record: DeviceRecord): boolean => isIr(record) && !!record.remoteid;

/** Two endpoints may share an id, and a hub wants each but once. */
export const withoutRepeats = (devices: readonly DeviceRecord[]): DeviceRecord[] => [
  ...firstBy(devices, ({ devid }) => devid).values(),
];

/**
 * Puts devices and IR remotes into a room. Each kind has a request of its own; both go out at once, and each has its
 * banner after a success.
 */
export function moveDevices(
  records: readonly DeviceRecord[],
  roomid: Id,
  done: { devices?: string; remotes?: string },
) {
  const remotes = records.filter(isRemote).map(({ remoteid }) => ({ remoteid, roomid }));
  const devices = withoutRepeats(records.filter((record) => !isRemote(record))).map(({ devid }) => ({
    devid,
    roomid,
  }));
  return [
    ...(devices.length
      ? [
          runUnderVeil(() => connection.updateInfoDevices(devices), {
            done: done.devices,
            isDone: hasSucceeded,
          }),
        ]
      : []),
    ...(remotes.length
      ? [
          runUnderVeil(() => connection.addOrEditRemote(remotes), {
            done: done.remotes,
            isDone: hasSucceeded,
          }),
        ]
      : []),
  ];
}
