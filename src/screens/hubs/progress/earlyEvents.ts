import { type AppEvent, eventBus } from '@/store/appEvents';

/** Events of a job that arrive before its progress dialog is open. */
export interface EarlyEvents {
  /** Returns the events and stops listening. */
  take(): unknown[];
}

/**
 * Starts to collect a job's events. Call it before requesting the job, because a fast hub may finish before the cloud
 * responds.
 */
export function collectEarlyEvents(event: AppEvent): EarlyEvents {
  const events: unknown[] = [];
  const subscription = eventBus.addListener(event, (message) => events.push(message));
  return {
    take() {
      eventBus.removeListener(subscription);
      return events.splice(0);
    },
  };
}
