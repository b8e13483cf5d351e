import type { DeviceRecord, Flag, Id, RuleRecord, States } from '../types';

/** A list that the cloud delivers page by page. `option` is the query of the page in force. */
export interface PagedLog<Entry = LogEntry, Option extends { page: number } = LogOption> {
  data: Entry[];
  option: Option;
  optionRes: { totalPage?: number };
  /** The first page is on its way. */
  loading: boolean;
  /** A further page is on its way. */
  loadMore: boolean;
  /** The first page didn't come. */
  hasFailed: boolean;
}

export interface LogEntry {
  _id: Id;
  /** Seconds since 1970. */
  time: number;
}

export interface AccountLogEntry extends LogEntry {
  username?: string;
  /** "login"; anything else is a sign-out. */
  action?: string;
  status?: Flag;
}

export interface RuleLogEntry extends LogEntry {
  /** The rule as it stood then. */
  data?: RuleRecord;
  /** "post" saved, "set" run, "status" reported back, "delete". */
  cmd?: string;
  is_created?: boolean;
  status?: Flag;
}

export interface HubLogEntry extends LogEntry {
  mac_hc?: string;
  connected?: Flag;
}

export interface DeviceLogEntry extends LogEntry {
  states?: States;
  data?: { states?: States };
  /** The device as it stood then. */
  deviceInfo?: DeviceRecord;
  roomInfo?: { name?: string };
  floorInfo?: { name?: string };
}

export interface LogOption {
  page: number;
  page_size: number;
  device_id?: Id;
}

export const PAGE_SIZE = 30;

export const newPagedLog = <Entry, Option extends { page: number }>(
  option: Option,
): PagedLog<Entry, Option> => ({
  data: [],
  option,
  optionRes: {},
  loading: false,
  loadMore: false,
  hasFailed: false,
});

export const requestFirstPage = <Log extends PagedLog<unknown, { page: number }>>(log: Log): Log => ({
  ...log,
  option: { ...log.option, page: 1 },
  loading: true,
  loadMore: false,
  hasFailed: false,
});

/** While a page is on its way the list still wants that one: it would be missing below the next. */
export const requestNextPage = <Log extends PagedLog<unknown, { page: number }>>(log: Log): Log => ({
  ...log,
  option: log.loading || log.loadMore ? log.option : { ...log.option, page: log.option.page + 1 },
  loadMore: true,
});

/** What was held from the page's place on is older: after a refresh that failed, further pages are asked for again. */
export const receivePage = <Log extends PagedLog<unknown, { page: number }>>(
  log: Log,
  entries: Log['data'] | null | undefined,
  totalPage?: number,
): Log => ({
  ...log,
  data: [...log.data.slice(0, (log.option.page - 1) * PAGE_SIZE), ...(entries ?? [])],
  optionRes: { totalPage },
  loading: false,
  loadMore: false,
});

/** Steps back, so that the next request asks for the same page again. */
export const failPage = <Log extends PagedLog<unknown, { page: number }>>(log: Log): Log => ({
  ...log,
  option: { ...log.option, page: Math.max(1, log.option.page - 1) },
  hasFailed: log.loading,
  loading: false,
  loadMore: false,
});
