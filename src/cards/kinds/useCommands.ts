import type { DeviceCommand, States } from '@/store/types';
import { useSpinner } from '../control/useSpinner';
import type { DeviceCardProps } from '../DeviceCardProps';

/** For a card with a panel: its wait for the device, and `send`, which begins it with each command. */
export function useCommands(card: DeviceCardProps, states: States | undefined = card.states) {
  const spinner = useSpinner({ ...card, states, loading: false });
  return {
    spinner,
    send(command: DeviceCommand) {
      spinner.start(command);
      card.onControl?.(command);
    },
  };
}
