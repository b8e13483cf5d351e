import { useRef } from 'react';
import { useLatestRef } from '@/platform/views/useLatestRef';

/**
 * Debounces `handler`: of several quick calls only the last gets through, after `quietMs` without another call. It gets
 * through even if the component has unmounted.
 */
export function useDebouncedCallback<Given extends unknown[]>(
  handler: (...given: Given) => void,
  quietMs = 300,
) {
  const newest = useLatestRef(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (...given: Given) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(...given), quietMs);
  };
}
