import { useRef } from 'react';

/** Runs what it is given, unless it ran something within the pause before. Nothing is made up for later. */
export function usePressThrottle(pauseMs = 500): (act: () => void) => void {
  const ranAt = useRef(Number.NEGATIVE_INFINITY);
  return (act) => {
    const now = performance.now();
    if (now - ranAt.current < pauseMs) return;
    ranAt.current = now;
    act();
  };
}
