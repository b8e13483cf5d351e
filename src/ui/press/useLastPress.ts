import { useEffect, useRef } from 'react';
import { navigation } from '@/handles/navigation';
import { device } from '@/platform/device';
import { holdPresses } from '@/platform/input/holdPresses';
import { useNewest } from '@/platform/views/useNewest';

/** For pages that are slow to answer a press on Android. */
export const LONG_PAUSE_MS = device.platform === 'android' ? 500 : 300;

/**
 * Acts once after a series of quick presses, as on "Done". Leaving the page calls it off, even while the page is still
 * sliding away: a save closes the page in front, which would be another one by then.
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
