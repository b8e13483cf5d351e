import type { ComponentType } from 'react';
import type { DeviceLike } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { PanelCard } from '../PanelCard';
import { useDeviceCommands } from '../useDeviceCommands';

export interface ClimateControlProps {
  device?: DeviceLike;
  states?: States;
  isOffline?: boolean;
  /** Whether the device still has to report on the last command. */
  isWaiting: boolean;
  onControl: (command: DeviceCommand) => void;
}

interface ClimateCardProps extends DeviceCardProps {
  /** Component with the panel's controls. */
  Control: ComponentType<ClimateControlProps>;
}

/** Card of an air conditioner or a cooker. */
export function ClimateCard({ Control, statusTitle = '', ...card }: ClimateCardProps) {
  const { device, states, isOffline } = card;
  const { spinner, send } = useDeviceCommands(card);
  return (
    <PanelCard
      {...card}
      statusTitle={statusTitle}
      spinner={spinner}
      panel={<Control {...{ device, states, isOffline }} isWaiting={spinner.isSpinning} onControl={send} />}
    />
  );
}
