import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';

const TIMEOUT_MS = 15_000;

/** Whether a device's first state may still arrive, because the home has just been opened. */
export function useIsFirstStatePending(hasStates: boolean): boolean {
  const mayArrive = useAppSelector(({ homeStatus }) => !hasStates && !homeStatus.areStatusesRead);
  const [isWaiting, setIsWaiting] = useState(true);
  useEffect(() => {
    if (!mayArrive) return;
    const timer = setTimeout(() => setIsWaiting(false), TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [mayArrive]);
  return mayArrive && isWaiting;
}
