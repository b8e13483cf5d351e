/** Puts timers and the date into the test's hands; sockets keep working. `jest.useRealTimers()` ends it. */
export const holdClock = () =>
  jest.useFakeTimers({
    doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask', 'performance', 'hrtime'],
  });
