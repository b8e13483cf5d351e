import type { DeviceCommand, States } from '@/store/types';

/** Commands sent to a device, oldest first. Undefined stands for one that no report can be matched to. */
export type SentCommands = readonly (DeviceCommand | undefined)[];

/**
 * Returns the commands that are still unanswered after a report. Devices report in the order of their commands, but may
 * send one report for several commands, and not always the exact value that was set.
 */
export function getUnansweredCommands(told: SentCommands = [], states: States = {}): SentCommands {
  const isShown = (command: SentCommands[number]) =>
    !!command &&
    Object.entries(command.params ?? {}).every(
      ([field, value]) => String(states[command.command]?.[field]) === String(value),
    );
  const answered = Math.max(told.findIndex(isShown), 0);
  const later = told.slice(answered + 1);
  const next = later.findIndex((command) => !isShown(command));
  return next < 0 ? [] : later.slice(next);
}
