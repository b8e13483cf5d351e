import { useEffect, useRef } from 'react';
import { showBanner } from '@/handles/feedback';
import { homeStrings } from '@/strings';

/** The phone's back button closes the window of a job, and nobody should take that for its end. */
export function useFarewell(isRunning: boolean): void {
  const newest = useRef(isRunning);
  newest.current = isRunning;
  useEffect(
    () => () => {
      if (newest.current) showBanner(homeStrings.jobGoesOn, { type: 'info' });
    },
    [],
  );
}
