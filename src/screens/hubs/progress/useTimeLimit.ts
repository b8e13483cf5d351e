import { useEffect, useState } from 'react';
import { callAt } from '@/platform/phone/callAt';
import { useLatestRef } from '@/platform/views/useLatestRef';

/**
 * Calls `onEnd` after `timeLimitS` seconds, including time that the app spends in the background. Returns a function
 * that restarts the countdown.
 */
export function useTimeLimit(timeLimitS: number, onEnd: () => void): () => void {
  const latestOnEnd = useLatestRef(onEnd);
  // Waits a second longer for a report that is already on its way.
  const getEnd = () => Date.now() + (timeLimitS + 1) * 1000;
  const [end, setEnd] = useState(getEnd);
  useEffect(() => callAt(end, () => latestOnEnd.current()), [end]);
  return () => setEnd(getEnd());
}
