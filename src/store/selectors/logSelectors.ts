import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { EventsState } from '../slices/events';
import type { LogEntry, PagedLog, DeviceLogEntry as ReceivedEntry } from '../slices/pagedLog';
import type { DeviceRecord } from '../types';
import { groupByDay } from './groupByDay';

/** A log entry of a device, merged with the device's record from that time. */
export type DeviceLogEntry = DeviceRecord & ReceivedEntry;

const underDays = <Entry extends LogEntry>({ data, ...log }: PagedLog<Entry>) => ({
  ...log,
  data: groupByDay(data, ({ time }) => Number(time)),
});

const dayLog = <Name extends 'logAccount' | 'logHc' | 'logRule'>(name: Name) =>
  createSelector([({ events }: RootState): EventsState[Name] => events[name]], (log) =>
    underDays(log as PagedLog<EventsState[Name]['data'][number]>),
  );

const deviceDayLog = (name: 'device' | 'devices') =>
  createSelector([({ events }: RootState) => events[name]], (log) =>
    underDays({
      ...log,
      data: log.data.map((entry) => ({ ...entry, ...entry.deviceInfo }) as DeviceLogEntry),
    }),
  );

export const logAccountReselect = dayLog('logAccount');
export const logHcReselect = dayLog('logHc');
export const logRuleReselect = dayLog('logRule');
/** The log of all devices of the home, by day. */
export const logDevicesReselect = deviceDayLog('devices');
/** The log of the device that was requested last, by day. */
export const logDeviceReselect = deviceDayLog('device');
