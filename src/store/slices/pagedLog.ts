import type { DeviceRecord, Flag, Id, RuleRecord, States } from '../types';

/** A list that the cloud delivers in pages. `option` is the query for the current page. */
export interface PagedLog<Entry = LogEntry, Option extends { page: number } = LogQuery> {
  data: Entry[];
  option: Option;
  optionRes: { totalPage?: number };
  /** Whether the first page is loading. */
  loading: boolean;
  /** Whether another page is loading. */
  loadMore: boolean;
  /** Whether the first page has failed to load. */
  hasFailed: boolean;
}

export interface LogEntry {
  _id: Id;
  /** Seconds since 1970. */
  time: number;
}

export interface AccountLogEntry extends LogEntry {
  username?: string;
  /** "login"; any other value is a sign-out. */
  action?: string;
  status?: Flag;
}

export interface RuleLogEntry extends LogEntry {
  /** The rule's record when the entry was logged. */
  data?: RuleRecord;
  /** "post": the rule was saved; "set": it was started; "status": it has run or failed; "delete": it was deleted. */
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
  /** The device's record when the entry was logged. */
  deviceInfo?: DeviceRecord;
  roomInfo?: { name?: string };
  floorInfo?: { name?: string };
}

export interface LogQuery {
  page: number;
  page_size: number;
  device_id?: Id;
}

export const PAGE_SIZE = 30;

export const createPagedLog = <Entry, Option extends { page: number }>(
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

/**
 * Requests the next page. The page number doesn't increase while a page is still loading, because that page would then
 * be missing from the list.
 */
export const requestNextPage = <Log extends PagedLog<unknown, { page: number }>>(log: Log): Log => ({
  ...log,
  option: log.loading || log.loadMore ? log.option : { ...log.option, page: log.option.page + 1 },
  loadMore: true,
});

/**
 * Inserts the page at its position and drops all entries from there on. After a failed refresh, the list still contains
 * entries of later pages, which are then loaded again.
 */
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

/** Goes back by one page, so that the next request loads the failed page again. */
export const failPage = <Log extends PagedLog<unknown, { page: number }>>(log: Log): Log => ({
  ...log,
  option: { ...log.option, page: Math.max(1, log.option.page - 1) },
  hasFailed: log.loading,
  loading: false,
  loadMore: false,
});
