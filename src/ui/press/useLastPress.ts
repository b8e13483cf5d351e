import { useEffect, useRef } from 'react';
import { device } from '@/platform/device';

/** For pages that are slow to answer a press on Android. */
export const LONG_PAUSE_MS = device.platform === 'android' ? 500 : 300;

/** Acts once after a series of quick presses, as on "Done". Leaving the page calls it off. */
export function useLastPress(act: () => void, pauseMs = 300): () => void {
  const newest = useRef(act);
  useEffect(() => {
    newest.current = act;
  });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(), pauseMs);
  };
}
