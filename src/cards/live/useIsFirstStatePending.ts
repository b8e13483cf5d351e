import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';

const PATIENCE_MS = 15_000;

/** Whether a device's first state may still arrive, because the home has just been opened. */
export function useIsFirstStatePending(hasStates: boolean): boolean {
  const mayCome = useAppSelector(({ homeStatus }) => !hasStates && !homeStatus.areStatusesRead);
  const [isPatient, setIsPatient] = useState(true);
  useEffect(() => {
    if (!mayCome) return;
    const timer = setTimeout(() => setIsPatient(false), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [mayCome]);
  return mayCome && isPatient;
}
