import { memo } from 'react';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { ClimateCard } from './ClimateCard';
import { CookerControl } from './CookerControl';

export const DeviceCooker = memo((card: DeviceCardProps) => (
  <ClimateCard {...card} iconName={card.iconName ?? 'induction_cooker'} Control={CookerControl} />
));
