import { useEffect, useRef, useState } from 'react';
import type { DeviceCommand, States } from '@/store/types';
import { useNewestHandlers } from '@/ui/press/useNewestHandlers';
import { type Told, unanswered } from './unanswered';

interface SpinnerInputs {
  states?: States;
  verisonStates?: number;
  loading?: boolean;
  timeoutLoading?: number;
  /** Asks the device for its state. */
  onRefreshState?: () => void;
  /** The device has left the home, or the user the home. */
  isGone?: () => boolean;
}

/** One wait for a device; without an end of its own when somebody else started it. */
interface Wait {
  timeoutMs?: number;
  /** Commands without an answer. */
  told?: Told;
  isHidden?: boolean;
  /** It has been asked for its state already. */
  isAsked?: boolean;
  /** It has ended without news. */
  isOverdue?: boolean;
}

export type Spinner = ReturnType<typeof useSpinner>;

/**
 * Whether a card waits for its device. The wait ends with the report that answers the last command, with another
 * `loading` from outside, or after `timeoutLoading`: then the report may be lost, and the device is asked for its state.
 * Any report is an answer, since a device may be told to stay as it is; `isSame` makes a card wait for a change.
 */
export function useSpinner(
  { states, verisonStates, loading = false, timeoutLoading = 15000, onRefreshState, isGone }: SpinnerInputs,
  isSame: (before?: States, now?: States) => boolean = Object.is,
) {
  const [wait, setWait] = useState<Wait | undefined>(loading ? {} : undefined);
  const [seen, setSeen] = useState({ states, verisonStates, loading });
  const isDrawn = useRef(true);
  const { refresh } = useNewestHandlers({
    refresh() {
      if (isDrawn.current || !isGone?.()) onRefreshState?.();
    },
  });

  const isSwitched = seen.loading !== loading;
  const hasReported = !isSame(seen.states, states);
  if (isSwitched || hasReported || seen.verisonStates !== verisonStates) {
    setSeen({ states, verisonStates, loading });
    const told = hasReported ? unanswered(wait?.told, states) : [];
    if (isSwitched && loading) setWait({});
    else setWait(told.length > 0 ? { ...wait, told } : undefined);
  }

  // Before the timer's effect, whose end reads it.
  useEffect(() => {
    isDrawn.current = true;
    return () => {
      isDrawn.current = false;
    };
  }, []);
  useEffect(() => {
    if (wait?.timeoutMs === undefined) return;
    const timer = setTimeout(() => {
      setWait({ isOverdue: true });
      if (!wait.isAsked) refresh();
    }, wait.timeoutMs);
    return () => {
      // It outlives its card: other pages show the device, too.
      if (isDrawn.current) clearTimeout(timer);
    };
  }, [wait, refresh]);

  const isSpinning = !!wait && !wait.isOverdue && !wait.isHidden;
  /** Calls and starts to wait, unless the card waits already. */
  const run = (callback: () => void, isAsked = false) => {
    if (isSpinning) return;
    setWait({ timeoutMs: timeoutLoading, isAsked });
    try {
      callback();
    } catch {
      setWait(undefined);
    }
  };
  return {
    isSpinning,
    isOverdue: !!wait?.isOverdue,
    /** Waits for the answer to one more command. Without one it is still to come, and may be another by then. */
    start: (command?: DeviceCommand) =>
      setWait((last) => ({
        timeoutMs: timeoutLoading,
        told: [...(last?.told ?? []).filter(Boolean), command],
      })),
    stop: () => setWait(undefined),
    /** Waits without showing it. */
    watch: () => setWait({ timeoutMs: timeoutLoading, isHidden: true }),
    run,
    /** Asks the device for its state, unless the card waits already. */
    ask: () => onRefreshState && run(onRefreshState, true),
  };
}
