/**
 * Lets a test jump ahead with `jest.advanceTimersByTime`, while timers go on as usual and sockets keep working.
 * `jest.useRealTimers()` ends it.
 */
export const holdClock = () =>
  jest.useFakeTimers({
    advanceTimers: true,
    doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask', 'performance', 'hrtime'],
  });
