import type { DeviceCommand, States } from '@/store/types';

/**
 * Commands sent to a device, oldest first. `undefined` stands for a command whose effect isn't known. Any report
 * answers it, but only after the earlier commands have been answered.
 */
export type SentCommands = readonly (DeviceCommand | undefined)[];

/**
 * Returns the commands that are still unanswered after a report. Devices report in the order of their commands, but may
 * send one report for several commands, and not always the exact value that was set.
 */
export function getUnansweredCommands(sent: SentCommands = [], states: States = {}): SentCommands {
  const isReported = (command: SentCommands[number]) =>
    !!command &&
    Object.entries(command.params ?? {}).every(
      ([field, value]) => String(states[command.command]?.[field]) === String(value),
    );
  const answeredIndex = Math.max(sent.findIndex(isReported), 0);
  const later = sent.slice(answeredIndex + 1);
  const nextIndex = later.findIndex((command) => !isReported(command));
  return nextIndex < 0 ? [] : later.slice(nextIndex);
}
