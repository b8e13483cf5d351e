import { useCallback, useEffect, useRef, useState } from 'react';
import { updates } from '@/platform/updates';

const RESTART_DELAY_MS = 450;

/** Restarts the app shortly after the last of several calls; meanwhile `isRestarting` is true. */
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
