import type { DeviceCommand, States } from '@/store/types';
import { useSpinner } from '../control/useSpinner';
import type { DeviceCardProps } from '../DeviceCardProps';

/** For a card with a panel: `send` sends a command, and `spinner` tracks the wait for the device's report. */
export function useDeviceCommands(card: DeviceCardProps, states: States | undefined = card.states) {
  const spinner = useSpinner({ ...card, states, loading: false });
  return {
    spinner,
    send(command: DeviceCommand) {
      spinner.start(command);
      card.onControl?.(command);
    },
  };
}
