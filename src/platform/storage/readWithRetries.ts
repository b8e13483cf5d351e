const PAUSES_MS = [50, 200, 800];

/**
 * Retries a read several times, because storage may be busy or locked for a moment. Rejects when the last attempt
 * fails.
 */
export async function readWithRetries<T>(read: () => Promise<T>): Promise<T> {
  for (const pause of PAUSES_MS) {
    try {
      return await read();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return read();
}
