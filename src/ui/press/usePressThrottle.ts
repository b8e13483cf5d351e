import { useRef } from 'react';

/** Returns a throttle: it drops each call that follows an executed one within `pauseMs`. */
export function usePressThrottle(pauseMs = 500): (action: () => void) => void {
  const lastRunAt = useRef(Number.NEGATIVE_INFINITY);
  return (action) => {
    const now = performance.now();
    if (now - lastRunAt.current < pauseMs) return;
    lastRunAt.current = now;
    action();
  };
}
