import { useEffect } from 'react';
import { showBanner } from '@/handles/feedback';
import { useNewest } from '@/platform/views/useNewest';
import { homeStrings } from '@/strings';

/**
 * Shows a banner if the dialog closes while the job is running (the back button does that), so that the user knows that
 * the job continues.
 */
export function useFarewell(isRunning: boolean): void {
  const newest = useNewest(isRunning);
  useEffect(
    () => () => {
      if (newest.current) showBanner(homeStrings.jobGoesOn, { type: 'info' });
    },
    [],
  );
}
