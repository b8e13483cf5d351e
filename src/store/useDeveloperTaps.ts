import { useEffect, useState } from 'react';
import { useNewest } from '@/platform/views/useNewest';
import { getStore } from './storeHandle';

const PAUSE_MS = 500;
const DEFAULT_TAPS = 6;

/**
 * A developer's hidden way to a log: exactly so many taps as the remote settings say, each shorter than `longestMs`,
 * and then a pause. The handlers are for what is tapped.
 */
export function useDeveloperTaps(longestMs: number, onSeries: () => void) {
  const newest = useNewest(onSeries);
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
