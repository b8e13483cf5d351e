import { useEffect, useRef } from 'react';
import { navigation } from '@/handles/navigation';
import { device } from '@/platform/device';
import { blockPresses } from '@/platform/input/blockPresses';
import { useLatestRef } from '@/platform/views/useLatestRef';

/** Value of `pauseMs` for pages that react slowly on Android. */
export const SLOW_PAGE_DEBOUNCE_MS = device.platform === 'android' ? 500 : 300;

/**
 * Returns a handler that calls `act` once after several quick presses, for example on "Done". Leaving the page cancels
 * the call, even during the transition: saving closes the page in front, which would by then be another one.
 */
export function useDebouncedPress(act: () => void, pauseMs = 300): () => void {
  const newest = useLatestRef(act);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    clearTimeout(timer.current);
    blockPresses(pauseMs);
    const key = navigation.currentKey();
    timer.current = setTimeout(() => navigation.currentKey() === key && newest.current(), pauseMs);
  };
}
