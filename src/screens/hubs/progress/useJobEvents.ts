import { useEffect, useRef } from 'react';
import type { AppEvent } from '@/store/appEvents';
import { useAppEvent } from '@/store/useAppEvent';
import type { EarlyEvents } from './earlyEvents';

/** Calls `listener` for every event of a job, including those in `earlyEvents`. */
export function useJobEvents<JobEvent>(
  event: AppEvent,
  earlyEvents: EarlyEvents | undefined,
  listener: (jobEvent: JobEvent) => void,
): void {
  useAppEvent(event, listener);
  const firstListener = useRef(listener);
  useEffect(() => {
    for (const jobEvent of earlyEvents?.take() ?? []) firstListener.current(jobEvent as JobEvent);
  }, [earlyEvents]);
}
