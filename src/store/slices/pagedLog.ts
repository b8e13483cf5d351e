import type { Id } from '../types';

/** A list that the cloud delivers page by page. `option` is the query of the page in force. */
export interface PagedLog<Entry = LogEntry, Option extends { page: number } = LogOption> {
  data: Entry[];
  option: Option;
  optionRes: { totalPage?: number };
  /** The first page is on its way. */
  loading: boolean;
  /** A further page is on its way. */
  loadMore: boolean;
}

export type LogEntry = Record<string, unknown>;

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
});

export const requestFirstPage = <Log extends PagedLog<unknown, { page: number }>>(log: Log): Log => ({
  ...log,
  option: { ...log.option, page: 1 },
  loading: true,
  loadMore: false,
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
  loading: false,
  loadMore: false,
});
