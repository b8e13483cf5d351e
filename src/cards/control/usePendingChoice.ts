import { useState } from 'react';
import type { States } from '@/store/types';

/**
 * Keeps the user's latest choice on a device's panel, so that the panel shows it until the wait for the device's report
 * is over. After that the panel shows the reported state again. A choice that isn't final, as during a drag, is kept
 * even then.
 */
export function usePendingChoice<Value>(states: States | undefined, isWaiting: boolean) {
  const [choice, setChoice] = useState<{ value: Value; isFinal: boolean }>();
  const [seen, setSeen] = useState({ states, isWaiting });
  if (seen.states !== states || seen.isWaiting !== isWaiting) {
    setSeen({ states, isWaiting });
    if (!isWaiting && choice?.isFinal) setChoice(undefined);
  }
  /** `choose(undefined)` clears the choice. */
  const choose = (value: Value | undefined, isFinal = true) =>
    setChoice(value === undefined ? undefined : { value, isFinal });
  return [choice?.value, choose] as const;
}
