import { type AppEvent, eventBus } from '@/store/appEvents';

/** What a job has told before its window was there to listen. */
export interface EarlyNews {
  /** Gives all of it, and hears no more. */
  take(): unknown[];
}

/** To be called before the job is asked for: a quick hub may be done before the cloud has answered. */
export function hearEarly(event: AppEvent): EarlyNews {
  const heard: unknown[] = [];
  const handle = eventBus.addListener(event, (message) => heard.push(message));
  return {
    take() {
      eventBus.removeListener(handle);
      return heard.splice(0);
    },
  };
}
