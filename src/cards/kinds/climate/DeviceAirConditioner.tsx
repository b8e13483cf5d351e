import { memo } from 'react';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { AirConditionerControl } from './AirConditionerControl';
import { ClimateCard } from './ClimateCard';

export const DeviceAirConditioner = memo((card: DeviceCardProps) => (
  <ClimateCard {...card} iconName={card.iconName ?? 'ic-zw-thermostat'} Control={AirConditionerControl} />
));
