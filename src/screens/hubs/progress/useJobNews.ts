import { useEffect, useRef } from 'react';
import type { AppEvent } from '@/store/appEvents';
import { useAppEvent } from '@/store/useAppEvent';
import type { EarlyNews } from './earlyNews';

/** Calls `listener` for every event of a job, including those in `early`. */
export function useJobNews<News>(
  event: AppEvent,
  early: EarlyNews | undefined,
  listener: (news: News) => void,
): void {
  useAppEvent(event, listener);
  const first = useRef(listener);
  useEffect(() => {
    for (const news of early?.take() ?? []) first.current(news as News);
  }, [early]);
}
