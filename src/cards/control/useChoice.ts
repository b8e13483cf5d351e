import { useState } from 'react';
import type { States } from '@/store/types';

/**
 * What the user has just chosen on a device's panel. It stands while the card waits for the device: from then on the
 * panel shows again what the device tells. While the finger still moves, nothing takes the choice away.
 */
export function useChoice<Value>(states: States | undefined, isWaiting: boolean) {
  const [choice, setChoice] = useState<{ value: Value; isFinal: boolean }>();
  const [seen, setSeen] = useState({ states, isWaiting });
  if (seen.states !== states || seen.isWaiting !== isWaiting) {
    setSeen({ states, isWaiting });
    if (!isWaiting && choice?.isFinal) setChoice(undefined);
  }
  /** Nothing takes the choice back. */
  const choose = (value: Value | undefined, isFinal = true) =>
    setChoice(value === undefined ? undefined : { value, isFinal });
  return [choice?.value, choose] as const;
}
