const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Asks until there is an answer, with growing pauses, and never twice at the same time: whoever asks while a question
 * is on its way gets the next one as well, since the first may have missed what is asked for now. `ask` resolves with
 * whether it was answered.
 */
export function keepAsking(ask: () => Promise<boolean>) {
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

  /** Resolves with whether the question has been answered, or has failed for now. */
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
    /** Asks at once: what is on its way may never be answered. */
    startAnew(): Promise<boolean> {
      current = undefined;
      return start();
    },
    /** Nobody wants to know any more. */
    stop(): void {
      clearTimeout(waiting);
      current = undefined;
      pause = FIRST_PAUSE_MS;
    },
  };
}
