import { useEffect, useRef } from 'react';
import type { AppEvent } from '@/store/appEvents';
import { useAppEvent } from '@/store/useAppEvent';
import type { EarlyEvents } from './earlyEvents';

/** Calls `listener` for every event of a job, including those in `early`. */
export function useJobEvents<News>(
  event: AppEvent,
  early: EarlyEvents | undefined,
  listener: (news: News) => void,
): void {
  useAppEvent(event, listener);
  const first = useRef(listener);
  useEffect(() => {
    for (const news of early?.take() ?? []) first.current(news as News);
  }, [early]);
}
