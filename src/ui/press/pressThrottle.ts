import { useRef } from 'react';

/** Returns a throttle: it drops each call that follows an executed one within `pauseMs`. */
export function usePressThrottle(pauseMs = 500): (act: () => void) => void {
  const ranAt = useRef(Number.NEGATIVE_INFINITY);
  return (act) => {
    const now = performance.now();
    if (now - ranAt.current < pauseMs) return;
    ranAt.current = now;
    act();
  };
}
