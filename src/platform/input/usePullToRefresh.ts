/** Does nothing, because on phones React Native's `RefreshControl` handles the gesture. */
export const usePullToRefresh = (_onPull: () => void): object => noHandlers;

const noHandlers = {};
