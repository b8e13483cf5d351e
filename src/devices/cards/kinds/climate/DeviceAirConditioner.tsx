import { memo } from 'react';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { PanelCard } from '../PanelCard';
import { AirConditionerControl } from './AirConditionerControl';
import { useClimateCommands } from './useClimateCommands';

export const DeviceAirConditioner = memo(function DeviceAirConditioner({
  iconName = 'ic-zw-thermostat',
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
      panel={
        <AirConditionerControl
          device={card.device}
          states={card.states}
          isOffline={card.isOffline}
          onControl={control}
        />
      }
    />
  );
});
