import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { EventsState } from '../slices/events';
import type { LogEntry, PagedLog, DeviceLogEntry as ReceivedEntry } from '../slices/pagedLog';
import type { DeviceRecord } from '../types';
import { byDay } from './byDay';

/** Something that a device has reported, with the device as it was then. */
export type DeviceLogEntry = DeviceRecord & ReceivedEntry;

const underDays = <Entry extends LogEntry>({ data, ...log }: PagedLog<Entry>) => ({
  ...log,
  data: byDay(data, ({ time }) => Number(time)),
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
/** What all devices of the home have reported. */
export const logDevicesReselect = deviceDayLog('devices');
/** What happened to the device whose log was asked for last. */
export const logDeviceReselect = deviceDayLog('device');
