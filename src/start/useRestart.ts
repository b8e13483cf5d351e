import { useCallback, useEffect, useRef, useState } from 'react';
import { updates } from '@/platform/updates';

const RESTART_DELAY_MS = 450;

/**
 * `needLoading` restarts the app after a short delay. Further calls start the delay again. `isRestarting` is true from
 * the first call on, and becomes false only if the restart fails.
 */
export function useRestart() {
  const [isRestarting, setIsRestarting] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const needLoading = useCallback(() => {
    setIsRestarting(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      updates.restart().catch(() => setIsRestarting(false));
    }, RESTART_DELAY_MS);
  }, []);

  return { isRestarting, needLoading };
}
