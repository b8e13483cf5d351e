import { memo } from 'react';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { PanelCard } from '../PanelCard';
import { CookerControl } from './CookerControl';
import { useClimateCommands } from './useClimateCommands';

export const DeviceCooker = memo(function DeviceCooker({
  iconName = 'induction_cooker',
  statusTitle = '',
  ...card
}: DeviceCardProps) {
  const { spinner, control } = useClimateCommands(card);
  return (
    <PanelCard
      {...card}
      iconName={iconName}
      statusTitle={statusTitle}
      spinner={spinner}
      panel={<CookerControl device={card.device} states={card.states} onControl={control} />}
    />
  );
});
