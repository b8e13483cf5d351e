import { useEffect } from 'react';
import { showBanner } from '@/handles/feedback';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { homeStrings } from '@/strings';

/**
 * Shows a banner that the job continues if the progress dialog closes during the job, for example by the back button.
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
