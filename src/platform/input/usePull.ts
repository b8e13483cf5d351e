/** Phones use `RefreshControl` instead. */
export const usePull = (_onPull: () => void): object => noHandlers;

const noHandlers = {};
