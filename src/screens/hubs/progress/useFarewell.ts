import { useEffect } from 'react';
import { showBanner } from '@/handles/feedback';
import { useNewest } from '@/platform/views/useNewest';
import { homeStrings } from '@/strings';

/** The phone's back button closes the window of a job, and nobody should take that for its end. */
export function useFarewell(isRunning: boolean): void {
  const newest = useNewest(isRunning);
  useEffect(
    () => () => {
      if (newest.current) showBanner(homeStrings.jobGoesOn, { type: 'info' });
    },
    [],
  );
}
