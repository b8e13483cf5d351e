const PAUSES_MS = [50, 200, 800];

/** Storage that is busy or locked for a moment answers a little later. Rejects when it still can't be read then. */
export async function readPersistently<T>(read: () => Promise<T>): Promise<T> {
  for (const pause of PAUSES_MS) {
    try {
      return await read();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return read();
}
