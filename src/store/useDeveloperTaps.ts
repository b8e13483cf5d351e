import { useEffect, useState } from 'react';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { getStore } from './storeHandle';

const PAUSE_MS = 500;
const DEFAULT_TAPS = 6;

/**
 * A hidden gesture that opens a log for developers. Calls `onSeries` after a series of taps that are each shorter than
 * `longestMs`, if their number is exactly the one in the remote settings. Returns the press handlers for the element to
 * tap.
 */
export function useDeveloperTaps(longestMs: number, onSeries: () => void) {
  const newest = useLatestRef(onSeries);
  const [gesture] = useState(() => {
    let taps = 0;
    let pressedAt: number | undefined;
    let pause: ReturnType<typeof setTimeout> | undefined;

    const finish = () => {
      const wanted = Number(getStore()?.getState().config.logConfig.number_press) || DEFAULT_TAPS;
      if (taps === wanted) newest.current();
      taps = 0;
    };
    return {
      stop: () => clearTimeout(pause),
      handlers: {
        onPressIn() {
          pressedAt = performance.now();
        },
        onPressOut() {
          if (!getStore()?.getState().config.logConfig.enable) return;
          const isQuick = pressedAt !== undefined && performance.now() - pressedAt < longestMs;
          taps = isQuick ? taps + 1 : 0;
          clearTimeout(pause);
          pause = setTimeout(finish, PAUSE_MS);
        },
      },
    };
  });
  useEffect(() => gesture.stop, [gesture]);
  return gesture.handlers;
}
