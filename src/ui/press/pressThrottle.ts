import { useRef } from 'react';

const PAUSE_MS = 500;

/** Runs what it is given, unless it ran something within the last 500 ms. Nothing is made up for later. */
export function usePressThrottle(): (act: () => void) => void {
  const ranAt = useRef(Number.NEGATIVE_INFINITY);
  return (act) => {
    const now = performance.now();
    if (now - ranAt.current < PAUSE_MS) return;
    ranAt.current = now;
    act();
  };
}
