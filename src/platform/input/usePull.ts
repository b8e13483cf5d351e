/** Phones have a control for it. */
export const usePull = (_onPull: () => void): object => noHandlers;

const noHandlers = {};
