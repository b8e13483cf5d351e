import { useEffect, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';

/**
 * Calls `onEnd` after `limitS` seconds, counting those that the app spends in the background. Returns a function that
 * restarts the time.
 */
export function useTimeLimit(limitS: number, onEnd: () => void): () => void {
  const newestOnEnd = useLatestRef(onEnd);
  const [clock] = useState(() => {
    let secondsLeft = limitS;
    let leftAt: number | undefined;
    let timer: ReturnType<typeof setInterval>;

    const tick = () => {
      if (secondsLeft > 0) {
        secondsLeft -= 1;
        return;
      }
      clearInterval(timer);
      newestOnEnd.current();
    };
    return {
      start() {
        clearInterval(timer);
        secondsLeft = limitS;
        timer = setInterval(tick, 1000);
      },
      follow(state: AppStateStatus) {
        if (state !== 'active') leftAt = Date.now();
        else if (leftAt !== undefined) {
          secondsLeft -= Math.trunc((Date.now() - leftAt) / 1000);
          leftAt = undefined;
        }
      },
      end: () => clearInterval(timer),
    };
  });

  useEffect(() => {
    clock.start();
    const following = AppState.addEventListener('change', clock.follow);
    return () => {
      following.remove();
      clock.end();
    };
  }, [clock]);
  return clock.start;
}
