import { useRef } from 'react';

/** Returns a function that runs an action, unless it has already run one in the last `pauseMs`. */
export function usePressThrottle(pauseMs = 500): (action: () => void) => void {
  const lastRunAt = useRef(Number.NEGATIVE_INFINITY);
  return (action) => {
    const now = performance.now();
    if (now - lastRunAt.current < pauseMs) return;
    lastRunAt.current = now;
    action();
  };
}
