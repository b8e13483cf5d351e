import { useRef } from 'react';
import { useNewest } from '@/platform/views/useNewest';

/**
 * A function that hands on only the last of several quick calls, once it has been quiet for a while; also when its
 * component has gone by then.
 */
export function useSettled<Given extends unknown[]>(handler: (...given: Given) => void, quietMs = 300) {
  const newest = useNewest(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (...given: Given) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(...given), quietMs);
  };
}
