import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { parseLogEntries } from '../protocol/recordParsers';
import type { Id } from '../types';
import {
  type AccountLogEntry,
  createPagedLog,
  type DeviceLogEntry,
  failPage,
  type HubLogEntry,
  type LogEntry,
  type LogQuery,
  PAGE_SIZE,
  type PagedLog,
  type RuleLogEntry,
  receivePage,
  requestFirstPage,
  requestNextPage,
} from './pagedLog';

export interface EventsState {
  logHc: PagedLog<HubLogEntry>;
  logRule: PagedLog<RuleLogEntry>;
  logAccount: PagedLog<AccountLogEntry>;
  devices: PagedLog<DeviceLogEntry>;
  device: PagedLog<DeviceLogEntry>;
}

const emptyLog = createPagedLog<never, LogQuery>({ page: 1, page_size: PAGE_SIZE });
const initial: Readonly<EventsState> = {
  logHc: emptyLog,
  logRule: emptyLog,
  logAccount: emptyLog,
  devices: emptyLog,
  device: emptyLog,
};

type Payload = Partial<{ devid: Id; data: LogEntry[]; totalPage: number }> | undefined;
type LogUpdate = (log: PagedLog, payload: Payload) => PagedLog;

const receive: LogUpdate = (log, payload) =>
  receivePage(log, parseLogEntries(payload?.data), payload?.totalPage);
const forDevice =
  (update: LogUpdate): LogUpdate =>
  (log, payload) => {
    const next = update(log, payload);
    return { ...next, option: { ...next.option, device_id: payload?.devid } };
  };

const handlers: Record<string, [keyof EventsState, LogUpdate]> = {
  [actionTypes.GET_LOG_HC]: ['logHc', requestFirstPage],
  [actionTypes.LOAD_MORE_LOG_HC]: ['logHc', requestNextPage],
  [actionTypes.GET_LOG_HC_SUCCESS]: ['logHc', receive],
  [actionTypes.GET_LOG_HC_FAILED]: ['logHc', failPage],

  [actionTypes.GET_LOG_RULE]: ['logRule', requestFirstPage],
  [actionTypes.LOAD_MORE_LOG_RULE]: ['logRule', requestNextPage],
  [actionTypes.GET_LOG_RULE_SUCCESS]: ['logRule', receive],
  [actionTypes.GET_LOG_RULE_FAILED]: ['logRule', failPage],

  [actionTypes.GET_LOG_ACCOUNT]: ['logAccount', requestFirstPage],
  [actionTypes.LOAD_MORE_LOG_ACCOUNT]: ['logAccount', requestNextPage],
  [actionTypes.GET_LOG_ACCOUNT_SUCCESS]: ['logAccount', receive],
  [actionTypes.GET_LOG_ACCOUNT_FAILED]: ['logAccount', failPage],

  [actionTypes.GET_LOG_DEVICES]: ['devices', requestFirstPage],
  [actionTypes.LOAD_MORE_LOG_DEVICES]: ['devices', requestNextPage],
  [actionTypes.GET_LOG_DEVICES_SUCCESS]: ['devices', receive],
  [actionTypes.GET_LOG_DEVICES_FAILED]: ['devices', failPage],

  // Clears the list, so that another device's entries aren't shown while the first page loads.
  [actionTypes.GET_LOG_DEVICE]: ['device', forDevice((log) => ({ ...requestFirstPage(log), data: [] }))],
  [actionTypes.LOAD_MORE_LOG_DEVICE]: ['device', forDevice(requestNextPage)],
  [actionTypes.GET_LOG_DEVICE_SUCCESS]: ['device', receive],
  [actionTypes.GET_LOG_DEVICE_FAILED]: ['device', failPage],
};

export const eventsReducer = (state = initial, { type, payload }: AppAction): EventsState => {
  if (type === actionTypes.LOGOUT || type === actionTypes.SELECT_HOME) return initial;
  if (!(type in handlers)) return state;
  const [log, update] = handlers[type];
  return { ...state, [log]: update(state[log], payload as Payload) };
};
