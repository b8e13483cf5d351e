import { useEffect, useRef } from 'react';
import { navigation } from '@/handles/navigation';
import { device } from '@/platform/device';
import { blockPresses } from '@/platform/input/blockPresses';
import { useLatestRef } from '@/platform/views/useLatestRef';

/** Value of `pauseMs` for pages that react slowly on Android. */
export const SLOW_PAGE_DEBOUNCE_MS = device.platform === 'android' ? 500 : 300;

/**
 * Returns a debounced press handler, for example for "Done": several quick presses call `action` once, after `pauseMs`.
 * Most actions close the page in front, so `action` isn't called if another page is in front by then.
 */
export function useDebouncedPress(action: () => void, pauseMs = 300): () => void {
  const latest = useLatestRef(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    clearTimeout(timer.current);
    blockPresses(pauseMs);
    const key = navigation.currentKey();
    timer.current = setTimeout(() => navigation.currentKey() === key && latest.current(), pauseMs);
  };
}
