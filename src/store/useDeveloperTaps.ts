import { useEffect, useState } from 'react';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { getStore } from './storeHandle';

const PAUSE_MS = 500;
const DEFAULT_TAPS = 6;

/**
 * A hidden gesture that opens a log for developers. Calls `onSeries` after a series of exactly as many taps as the
 * remote settings require. Each tap has to be shorter than `maxPressMs`. Returns the press handlers for the element to
 * tap.
 */
export function useDeveloperTaps(maxPressMs: number, onSeries: () => void) {
  const latestOnSeries = useLatestRef(onSeries);
  const [gesture] = useState(() => {
    let taps = 0;
    let pressedAt: number | undefined;
    let pause: ReturnType<typeof setTimeout> | undefined;

    const finish = () => {
      const requiredTaps = Number(getStore()?.getState().config.logConfig.number_press) || DEFAULT_TAPS;
      if (taps === requiredTaps) latestOnSeries.current();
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
          const isQuick = pressedAt !== undefined && performance.now() - pressedAt < maxPressMs;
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
