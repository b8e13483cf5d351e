import type { DeviceCommand } from '@/store/types';
import { usePressThrottle } from '@/ui/press/pressThrottle';
import { useSpinner } from '../../control/useSpinner';
import type { DeviceCardProps } from '../../DeviceCardProps';

/** Air conditioners and cookers take one command at a time: until they answer, others are dropped. */
export function useClimateCommands(card: DeviceCardProps) {
  const spinner = useSpinner({ ...card, loading: false });
  const throttled = usePressThrottle(300);
  const control = (command: DeviceCommand) => throttled(() => spinner.run(() => card.onControl?.(command)));
  return { spinner, control };
}
