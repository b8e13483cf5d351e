import { useEffect, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';

/**
 * Calls `onEnd` after `timeLimitS` seconds, including time that the app spends in the background. Returns a function
 * that restarts the countdown.
 */
export function useTimeLimit(timeLimitS: number, onEnd: () => void): () => void {
  const latestOnEnd = useLatestRef(onEnd);
  const [countdown] = useState(() => {
    let secondsLeft = timeLimitS;
    let backgroundedAt: number | undefined;
    let timer: ReturnType<typeof setInterval>;

    const tick = () => {
      if (secondsLeft > 0) {
        secondsLeft -= 1;
        return;
      }
      clearInterval(timer);
      latestOnEnd.current();
    };
    return {
      start() {
        clearInterval(timer);
        secondsLeft = timeLimitS;
        timer = setInterval(tick, 1000);
      },
      handleAppState(state: AppStateStatus) {
        if (state !== 'active') backgroundedAt = Date.now();
        else if (backgroundedAt !== undefined) {
          secondsLeft -= Math.trunc((Date.now() - backgroundedAt) / 1000);
          backgroundedAt = undefined;
        }
      },
      end: () => clearInterval(timer),
    };
  });

  useEffect(() => {
    countdown.start();
    const subscription = AppState.addEventListener('change', countdown.handleAppState);
    return () => {
      subscription.remove();
      countdown.end();
    };
  }, [countdown]);
  return countdown.start;
}
