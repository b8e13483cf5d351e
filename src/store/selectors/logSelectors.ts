import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { EventsState } from '../slices/events';
import type { DeviceLogEntry, LogEntry, PagedLog } from '../slices/pagedLog';
import type { DeviceRecord } from '../types';
import { groupByDay } from './groupByDay';

/** A log entry of a device, merged with the device's record from that time. */
export type DeviceLogRecord = DeviceRecord & DeviceLogEntry;

const withDayGroups = <Entry extends LogEntry>({ data, ...log }: PagedLog<Entry>) => ({
  ...log,
  data: groupByDay(data, ({ time }) => Number(time)),
});

const createDayLogSelector = <Name extends 'logAccount' | 'logHc' | 'logRule'>(name: Name) =>
  createSelector([({ events }: RootState): EventsState[Name] => events[name]], (log) =>
    withDayGroups(log as PagedLog<EventsState[Name]['data'][number]>),
  );

const createDeviceDayLogSelector = (name: 'device' | 'devices') =>
  createSelector([({ events }: RootState) => events[name]], (log) =>
    withDayGroups({
      ...log,
      data: log.data.map((entry) => ({ ...entry, ...entry.deviceInfo }) as DeviceLogRecord),
    }),
  );

export const logAccountReselect = createDayLogSelector('logAccount');
export const logHcReselect = createDayLogSelector('logHc');
export const logRuleReselect = createDayLogSelector('logRule');
/** The log of all devices in the home, grouped by day. */
export const logDevicesReselect = createDeviceDayLogSelector('devices');
/** The log of one device, grouped by day. The store contains only the log that was requested last. */
export const logDeviceReselect = createDeviceDayLogSelector('device');
