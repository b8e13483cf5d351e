const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Repeats a request with growing pauses until `send`, which sends it, resolves to true. If `start` is called while a
 * request is running, a second request follows, because the first response may lack the latest changes.
 */
export function createRetryingRequest(send: () => Promise<boolean>) {
  let current: { isRepeatRequested: boolean; done?: Promise<boolean> } | undefined;
  let retryTimer: ReturnType<typeof setTimeout> | undefined;
  let pause = FIRST_PAUSE_MS;

  async function run(thisRun: { isRepeatRequested: boolean }): Promise<boolean> {
    let isAnswered = false;
    do {
      thisRun.isRepeatRequested = false;
      isAnswered = await send().catch(() => false);
    } while (thisRun.isRepeatRequested && current === thisRun);
    if (current !== thisRun) return isAnswered;
    current = undefined;
    if (isAnswered) {
      pause = FIRST_PAUSE_MS;
    } else {
      retryTimer = setTimeout(start, pause);
      pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
    }
    return isAnswered;
  }

  /** Resolves to whether the request was answered. If it wasn't, a retry follows. */
  function start(): Promise<boolean> {
    clearTimeout(retryTimer);
    if (current?.done) {
      current.isRepeatRequested = true;
      return current.done;
    }
    const newRun: NonNullable<typeof current> = { isRepeatRequested: false };
    current = newRun;
    newRun.done = run(newRun);
    return newRun.done;
  }

  return {
    start,
    /** Resolves when no request is running. */
    waitUntilIdle: async (): Promise<void> => void (await current?.done),
    /** Sends a new request at once, because the running one may never be answered. */
    restart(): Promise<boolean> {
      current = undefined;
      return start();
    },
    /** Cancels the retries. */
    stop(): void {
      clearTimeout(retryTimer);
      current = undefined;
      pause = FIRST_PAUSE_MS;
    },
  };
}
