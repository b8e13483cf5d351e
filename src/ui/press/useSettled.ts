import { useRef } from 'react';
import { useNewest } from '@/platform/views/useNewest';

/**
 * Debounces `handler`: of several quick calls only the last gets through, after `quietMs` without another call. It gets
 * through even if the component has unmounted.
 */
export function useSettled<Given extends unknown[]>(handler: (...given: Given) => void, quietMs = 300) {
  const newest = useNewest(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (...given: Given) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(...given), quietMs);
  };
}
