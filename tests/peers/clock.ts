// Node's own timer, which keeps running while a test has the clock in its hands.
import { clearInterval, setInterval } from 'node:timers';
import { isAnswering } from './peer';
import { until } from './until';

const TICK_MS = 5;
const LEAP_MS = 500;

let ticking: ReturnType<typeof setInterval> | undefined;

/** None passes while an answer is on its way: on a busy machine the app would give up waiting for it. */
function passTime(ms: number): void {
  if (!isAnswering()) jest.advanceTimersByTime(ms);
}

/**
 * The app's time passes `speed` times as fast as the real one, and `jest.advanceTimersByTime` jumps ahead. Sockets
 * keep working. Ends with `releaseClock`.
 */
export function holdClock(speed = 1): void {
  jest.useFakeTimers({
    doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask', 'performance', 'hrtime'],
  });
  ticking = setInterval(() => passTime(TICK_MS * speed), TICK_MS);
}

export function releaseClock(): void {
  clearInterval(ticking);
  ticking = undefined;
  jest.useRealTimers();
}

/** Lets minutes of the app's time pass until the condition holds or yields something. Needs `releaseClock` too. */
export function passTimeUntil<T>(condition: () => T): Promise<NonNullable<T>> {
  if (!ticking) holdClock();
  return until(() => {
    passTime(LEAP_MS);
    return condition();
  });
}
