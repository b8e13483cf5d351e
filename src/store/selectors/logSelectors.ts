import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { DeviceRecord, States } from '../types';
import { byDay } from './byDay';

/** Something that a device has reported, with the device as it was then. */
export interface DeviceLogEntry extends DeviceRecord {
  _id: string;
  /** Seconds since 1970. */
  time: number;
  data?: { states?: States };
}

/** What happened to the device whose log was asked for last, day by day. */
export const logDeviceReselect = createSelector(
  [({ events }: RootState) => events.device],
  ({ data, ...log }) => {
    const entries = data.map(
      (entry): DeviceLogEntry => ({
        ...(entry as unknown as DeviceLogEntry),
        ...(entry.deviceInfo as object),
      }),
    );
    return { ...log, data: byDay(entries, ({ time }) => Number(time)) };
  },
);
