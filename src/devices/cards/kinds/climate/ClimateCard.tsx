import type { ComponentType } from 'react';
import type { DeviceLike } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { usePressThrottle } from '@/ui/press/pressThrottle';
import { useSpinner } from '../../control/useSpinner';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { PanelCard } from '../PanelCard';

export interface ClimateControlProps {
  device?: DeviceLike;
  states?: States;
  isOffline?: boolean;
  onControl: (command: DeviceCommand) => void;
}

interface ClimateCardProps extends DeviceCardProps {
  /** What the panel has on it. */
  Control: ComponentType<ClimateControlProps>;
}

/** Air conditioners and cookers take one command at a time: until they answer, others are dropped. */
export function ClimateCard({ Control, statusTitle = '', ...card }: ClimateCardProps) {
  const { device, states, isOffline } = card;
  const spinner = useSpinner({ ...card, loading: false });
  const throttled = usePressThrottle(300);
  const control = (command: DeviceCommand) => throttled(() => spinner.run(() => card.onControl?.(command)));
  return (
    <PanelCard
      {...card}
      statusTitle={statusTitle}
      spinner={spinner}
      panel={<Control {...{ device, states, isOffline }} onControl={control} />}
    />
  );
}
