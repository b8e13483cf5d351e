import { useEffect, useRef } from 'react';
import { navigation } from '@/handles/navigation';
import { device } from '@/platform/device';
import { holdPresses } from '@/platform/input/holdPresses';
import { useNewest } from '@/platform/views/useNewest';

/** Value of `pauseMs` for pages that react slowly on Android. */
export const LONG_PAUSE_MS = device.platform === 'android' ? 500 : 300;

/**
 * Returns a handler that calls `act` once after several quick presses, for example on "Done". Leaving the page cancels
 * the call, even during the transition: saving closes the page in front, which would by then be another one.
 */
export function useLastPress(act: () => void, pauseMs = 300): () => void {
  const newest = useNewest(act);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    clearTimeout(timer.current);
    holdPresses(pauseMs);
    const key = navigation.currentKey();
    timer.current = setTimeout(() => navigation.currentKey() === key && newest.current(), pauseMs);
  };
}
