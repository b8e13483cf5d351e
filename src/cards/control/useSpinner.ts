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
  unanswered?: SentCommands;
  isHidden?: boolean;
  /** Whether the device has already been asked for its state. */
  isStateRequested?: boolean;
  /** Whether the wait has timed out. */
  isOverdue?: boolean;
}

export type Spinner = ReturnType<typeof useSpinner>;

/**
 * Controls a card's spinner. The spinner stops when the device has reported on the last command, when `loading`
 * becomes false, when `verisonStates` changes, or after `timeoutLoading`. After a timeout, the card requests the
 * device's state, because a report may have been lost.
 *
 * A report stops the spinner even if its values are unchanged, because a command may change nothing. If `isSame` is
 * `isEqual`, only a report with changed values stops the spinner.
 */
export function useSpinner(
  { states, verisonStates, loading = false, timeoutLoading = 15000, onRefreshState, isGone }: SpinnerInputs,
  isSame: (before?: States, now?: States) => boolean = Object.is,
) {
  const [wait, setWait] = useState<Wait | undefined>(loading ? {} : undefined);
  const [previous, setPrevious] = useState({ states, verisonStates, loading });
  const isMounted = useRef(true);
  const { refresh } = useStableHandlers({
    refresh() {
      if (isMounted.current || !isGone?.()) onRefreshState?.();
    },
  });

  const hasLoadingChanged = previous.loading !== loading;
  const hasReported = !isSame(previous.states, states);
  if (hasLoadingChanged || hasReported || previous.verisonStates !== verisonStates) {
    setPrevious({ states, verisonStates, loading });
    const unanswered = hasReported ? getUnansweredCommands(wait?.unanswered, states) : [];
    if (hasLoadingChanged && loading) setWait({});
    else setWait(unanswered.length > 0 ? { ...wait, unanswered } : undefined);
  }

  // Has to come before the timer's effect, because that effect's cleanup reads `isMounted`.
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  useEffect(() => {
    if (wait?.timeoutMs === undefined) return;
    const timer = setTimeout(() => {
      setWait({ isOverdue: true });
      if (!wait.isStateRequested) refresh();
    }, wait.timeoutMs);
    return () => {
      // After an unmount the timer keeps running. It requests the device's state, which other screens show, too.
      if (isMounted.current) clearTimeout(timer);
    };
  }, [wait, refresh]);

  const isSpinning = !!wait && !wait.isOverdue && !wait.isHidden;
  /** Calls `callback` and starts to wait, unless the card is already waiting. */
  const run = (callback: () => void, isStateRequested = false) => {
    if (isSpinning) return;
    setWait({ timeoutMs: timeoutLoading, isStateRequested });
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
     * Shows the spinner until the device has reported on `command` and on all earlier commands. Without `command`, the
     * next report after those on the earlier commands counts as the answer. For a debounced command, call `start()` at
     * once, and `start(command)` on sending.
     */
    start: (command?: DeviceCommand) =>
      setWait((last) => ({
        timeoutMs: timeoutLoading,
        unanswered: [...(last?.unanswered ?? []).filter(Boolean), command],
      })),
    stop: () => setWait(undefined),
    /** Waits without a spinner. */
    startHidden: () => setWait({ timeoutMs: timeoutLoading, isHidden: true }),
    run,
    /** Asks the device for its state, unless the card is already waiting. */
    requestState: () => onRefreshState && run(onRefreshState, true),
  };
}
