import type { DeviceCommand, States } from '@/store/types';

/** What a device was told, oldest first. */
export type Told = readonly (DeviceCommand | undefined)[];

/**
 * What is left to answer after a report. A device reports in the order of its commands, but maybe once for several of
 * them, and not always exactly what it was told.
 */
export function unanswered(told: Told = [], states: States = {}): Told {
  const isShown = (command: Told[number]) =>
    !!command &&
    Object.entries(command.params ?? {}).every(
      ([field, value]) => String(states[command.command]?.[field]) === String(value),
    );
  const answered = Math.max(told.findIndex(isShown), 0);
  const later = told.slice(answered + 1);
  const next = later.findIndex((command) => !isShown(command));
  return next < 0 ? [] : later.slice(next);
}
