import { useEffect, useState } from 'react';
import type { States } from '@/store/types';

interface SpinnerInputs {
  states?: States;
  verisonStates?: number;
  loading?: boolean;
  timeoutLoading?: number;
}

/** One wait for a device; without an end of its own when somebody else started it. */
interface Wait {
  timeoutMs?: number;
  /** It has ended without news. */
  isOverdue?: boolean;
}

export type Spinner = ReturnType<typeof useSpinner>;

/**
 * Whether a card waits for its device. The wait ends with news of the device, with another `loading` from outside,
 * or after `timeoutLoading`. Any report is news, since a device may be told to stay as it is; `isSame` makes a card
 * wait for a change.
 */
export function useSpinner(
  { states, verisonStates, loading = false, timeoutLoading = 15000 }: SpinnerInputs,
  isSame: (before?: States, now?: States) => boolean = Object.is,
) {
  const [wait, setWait] = useState<Wait | undefined>(loading ? {} : undefined);
  const [seen, setSeen] = useState({ states, verisonStates, loading });

  const isSwitched = seen.loading !== loading;
  if (isSwitched || seen.verisonStates !== verisonStates || !isSame(seen.states, states)) {
    setSeen({ states, verisonStates, loading });
    setWait(isSwitched && loading ? {} : undefined);
  }

  useEffect(() => {
    if (wait?.timeoutMs === undefined) return;
    const timer = setTimeout(() => setWait({ isOverdue: true }), wait.timeoutMs);
    return () => clearTimeout(timer);
  }, [wait]);

  const isSpinning = !!wait && !wait.isOverdue;
  const start = () => setWait({ timeoutMs: timeoutLoading });
  return {
    isSpinning,
    isOverdue: !!wait?.isOverdue,
    /** Starts to wait, or to wait anew. */
    start,
    stop: () => setWait(undefined),
    /** Calls and starts to wait, unless the card waits already. */
    run(callback: () => void) {
      if (isSpinning) return;
      start();
      try {
        callback();
      } catch {
        setWait(undefined);
      }
    },
  };
}
