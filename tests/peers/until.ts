// Node's own timer keeps running while a test has the clock in its hands.
import { setTimeout } from 'node:timers';

/** A lost link alone may take five seconds until it tries again. */
const PATIENCE_MS = 10_000;

/** Waits, in real time, until the condition holds or yields something; fails when it never does. */
export async function until<T>(condition: () => T | Promise<T>): Promise<NonNullable<T>> {
  const end = performance.now() + PATIENCE_MS;
  for (;;) {
    const result = await condition();
    if (result) return result;
    if (performance.now() > end) throw new Error(`Never came true: ${condition}`);
    await pause(2);
  }
}

/** In real time. */
export const pause = (ms: number) => new Promise<void>((resolve) => void setTimeout(resolve, ms));
