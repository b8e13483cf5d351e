import { useState } from 'react';
import type { States } from '@/store/types';

/**
 * Keeps the value that the user has just chosen on a device's panel. The panel shows this value instead of the reported
 * state until the card stops waiting for the device's report. During a drag, `isFinal` is false, and reports don't
 * clear the value.
 */
export function usePendingChoice<Value>(states: States | undefined, isWaiting: boolean) {
  const [choice, setChoice] = useState<{ value: Value; isFinal: boolean }>();
  const [previous, setPrevious] = useState({ states, isWaiting });
  if (previous.states !== states || previous.isWaiting !== isWaiting) {
    setPrevious({ states, isWaiting });
    if (!isWaiting && choice?.isFinal) setChoice(undefined);
  }
  /** `choose(undefined)` clears the choice. */
  const choose = (value: Value | undefined, isFinal = true) =>
    setChoice(value === undefined ? undefined : { value, isFinal });
  return [choice?.value, choose] as const;
}
