import { useEffect } from 'react';
import { showBanner } from '@/handles/feedback';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { homeStrings } from '@/strings';

/**
 * Shows a banner if the dialog closes while the job is running (the back button does that), so that the user knows that
 * the job continues.
 */
export function useJobContinuesNotice(isRunning: boolean): void {
  const latestIsRunning = useLatestRef(isRunning);
  useEffect(
    () => () => {
      if (latestIsRunning.current) showBanner(homeStrings.jobContinues, { type: 'info' });
    },
    [],
  );
}
