// Node's own timers, which keep running while Jest's fake timers are active.
import { clearInterval, setInterval } from 'node:timers';
import { hasPendingRequests } from './peer';
import { waitUntil } from './waitUntil';

const TICK_MS = 5;
const LEAP_MS = 500;

let interval: ReturnType<typeof setInterval> | undefined;

/**
 * Advances the app's time, but not while a response is pending. Otherwise requests would time out on a busy machine.
 */
function passTime(ms: number): void {
  if (!hasPendingRequests()) jest.advanceTimersByTime(ms);
}

/**
 * Replaces the app's clock with one that runs `speed` times as fast. `jest.advanceTimersByTime` jumps ahead. Sockets
 * keep working. `stopFakeClock` restores the real clock.
 */
export function startFakeClock(speed = 1): void {
  jest.useFakeTimers({
    doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask', 'performance', 'hrtime'],
  });
  interval = setInterval(() => passTime(TICK_MS * speed), TICK_MS);
}

export function stopFakeClock(): void {
  clearInterval(interval);
  interval = undefined;
  jest.useRealTimers();
}

/** Fast-forwards the app's time until the condition returns a truthy value. Call `stopFakeClock` afterwards. */
export function passTimeUntil<T>(condition: () => T): Promise<NonNullable<T>> {
  if (!interval) startFakeClock();
  return waitUntil(() => {
    passTime(LEAP_MS);
    return condition();
  });
}
