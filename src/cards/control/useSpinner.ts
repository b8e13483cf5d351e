import { useEffect, useRef, useState } from 'react';
import type { DeviceCommand, States } from '@/store/types';
import { useStableHandlers } from '@/ui/press/useStableHandlers';
import { getUnansweredCommands, type SentCommands } from './unansweredCommands';

interface SpinnerInputs {
  states?: States;
  verisonStates?: number;
  loading?: boolean;
  timeoutLoading?: number;
  /** Asks the device for its state. */
  onRefreshState?: () => void;
  /** Whether the device was removed from the home, or the user has left the home. */
  isGone?: () => boolean;
}

/** A wait for a device's report. It has no timeout if the `loading` prop started it. */
interface Wait {
  timeoutMs?: number;
  /** Commands that the device hasn't reported on yet. */
  told?: SentCommands;
  isHidden?: boolean;
  /** Whether the device has already been asked for its state. */
  isAsked?: boolean;
  /** Whether the wait has timed out. */
  isOverdue?: boolean;
}

export type Spinner = ReturnType<typeof useSpinner>;

/**
 * Manages a card's wait for its device's report. The wait ends with the report on the last command, when `loading` or
 * `verisonStates` changes, or after `timeoutLoading`. After a timeout the device is asked for its state, because the
 * report may be lost. A report with the same values counts, too, since a command may change nothing. Pass `isEqual` as
 * `isSame` to wait for a changed value.
 */
export function useSpinner(
  { states, verisonStates, loading = false, timeoutLoading = 15000, onRefreshState, isGone }: SpinnerInputs,
  isSame: (before?: States, now?: States) => boolean = Object.is,
) {
  const [wait, setWait] = useState<Wait | undefined>(loading ? {} : undefined);
  const [seen, setSeen] = useState({ states, verisonStates, loading });
  const isDrawn = useRef(true);
  const { refresh } = useStableHandlers({
    refresh() {
      if (isDrawn.current || !isGone?.()) onRefreshState?.();
    },
  });

  const isSwitched = seen.loading !== loading;
  const hasReported = !isSame(seen.states, states);
  if (isSwitched || hasReported || seen.verisonStates !== verisonStates) {
    setSeen({ states, verisonStates, loading });
    const told = hasReported ? getUnansweredCommands(wait?.told, states) : [];
    if (isSwitched && loading) setWait({});
    else setWait(told.length > 0 ? { ...wait, told } : undefined);
  }

  // Has to come before the timer's effect, because that effect's cleanup reads `isDrawn`.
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
      // The timer outlives its card, because other screens show the device's state, too.
      if (isDrawn.current) clearTimeout(timer);
    };
  }, [wait, refresh]);

  const isSpinning = !!wait && !wait.isOverdue && !wait.isHidden;
  /** Calls `callback` and starts to wait, unless the card is already waiting. */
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
    /**
     * Waits for the report on one more command. Omit `command` if no report can be matched to it, for example during a
     * debounce. The next call then replaces it.
     */
    start: (command?: DeviceCommand) =>
      setWait((last) => ({
        timeoutMs: timeoutLoading,
        told: [...(last?.told ?? []).filter(Boolean), command],
      })),
    stop: () => setWait(undefined),
    /** Waits without a spinner. */
    watch: () => setWait({ timeoutMs: timeoutLoading, isHidden: true }),
    run,
    /** Asks the device for its state, unless the card is already waiting. */
    ask: () => onRefreshState && run(onRefreshState, true),
  };
}
