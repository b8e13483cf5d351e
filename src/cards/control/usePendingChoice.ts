import { useState } from 'react';
import type { States } from '@/store/types';

/**
 * Keeps the value that the user has just chosen on a device's panel. The panel shows it until the card no longer waits
 * for the device's report, and then shows the reported state again. A value that isn't final, for example during a
 * drag, is kept until the final one.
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
