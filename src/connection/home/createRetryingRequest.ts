const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Repeats a request until it is answered, with growing pauses and never twice at the same time. `start` during a
 * running request repeats it afterwards, because the running one may miss the latest changes. `ask` resolves to whether
 * it was answered.
 */
export function createRetryingRequest(ask: () => Promise<boolean>) {
  let current: { isWantedAgain: boolean; done?: Promise<boolean> } | undefined;
  let waiting: ReturnType<typeof setTimeout> | undefined;
  let pause = FIRST_PAUSE_MS;

  async function run(own: { isWantedAgain: boolean }): Promise<boolean> {
    let isAnswered = false;
    do {
      own.isWantedAgain = false;
      isAnswered = await ask().catch(() => false);
    } while (own.isWantedAgain && current === own);
    if (current !== own) return isAnswered;
    current = undefined;
    if (isAnswered) {
      pause = FIRST_PAUSE_MS;
    } else {
      waiting = setTimeout(start, pause);
      pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
    }
    return isAnswered;
  }

  /** Resolves to whether the request was answered. If it wasn't, a retry follows. */
  function start(): Promise<boolean> {
    clearTimeout(waiting);
    if (current?.done) {
      current.isWantedAgain = true;
      return current.done;
    }
    const own: NonNullable<typeof current> = { isWantedAgain: false };
    current = own;
    own.done = run(own);
    return own.done;
  }

  return {
    start,
    /** Sends a new request at once, because the running one may never be answered. */
    startAnew(): Promise<boolean> {
      current = undefined;
      return start();
    },
    /** Cancels the retries. */
    stop(): void {
      clearTimeout(waiting);
      current = undefined;
      pause = FIRST_PAUSE_MS;
    },
  };
}
