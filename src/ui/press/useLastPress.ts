import { useEffect, useRef } from 'react';
import { device } from '@/platform/device';

const PAUSE_MS = device.os === 'android' ? 500 : 300;

/** Acts once after a series of quick presses. */
export function useLastPress(act: () => void): () => void {
  const newest = useRef(act);
  useEffect(() => {
    newest.current = act;
  });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(), PAUSE_MS);
  };
}
