/** Phones use `RefreshControl` instead. */
export const usePullToRefresh = (_onPull: () => void): object => noHandlers;

const noHandlers = {};
