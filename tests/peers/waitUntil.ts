// Node's own timer, which keeps running while Jest's fake timers are active.
import { setTimeout } from 'node:timers';

/** Long, because a lost connection alone may take five seconds to be restored. */
const TIMEOUT_MS = 10_000;

/**
 * Waits in real time until the condition returns a truthy value, and resolves to that value. Rejects after ten seconds.
 */
export async function waitUntil<T>(condition: () => T | Promise<T>): Promise<NonNullable<T>> {
  const end = performance.now() + TIMEOUT_MS;
  for (;;) {
    const result = await condition();
    if (result) return result;
    if (performance.now() > end) throw new Error(`Timed out waiting for ${condition}`);
    await pause(2);
  }
}

/** Waits in real time. */
export const pause = (ms: number) => new Promise<void>((resolve) => void setTimeout(resolve, ms));
