import { useRef } from 'react';
import { useLatestRef } from '@/platform/views/useLatestRef';

/**
 * Debounces `handler`: only the last of several quick calls runs, after `delayMs` without another call. It runs even if
 * the component has unmounted by then.
 */
export function useDebouncedCallback<Args extends unknown[]>(
  handler: (...args: Args) => void,
  delayMs = 300,
) {
  const latest = useLatestRef(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (...args: Args) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latest.current(...args), delayMs);
  };
}
