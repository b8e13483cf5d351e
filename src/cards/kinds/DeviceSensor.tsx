import { memo } from 'react';
import type { Trait } from '@/store/types';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';
import { createMenuButtons } from './createMenuButtons';
import { getCompleteStates } from './getCompleteStates';

/** Card of a sensor. Shows an error until the sensor has reported a value for the first trait in its list. */
export const DeviceSensor = memo(function DeviceSensor({ iconName = 'highlight', ...card }: DeviceCardProps) {
  const traits = card.device?.traits as Trait[] | undefined;
  const states = getCompleteStates(card.states, traits?.[0]?.name);
  return (
    <BaseControl
      {...card}
      iconName={iconName}
      states={states}
      isActive={card.isActive ?? false}
      error={!states}
      enableControl={false}
      onControl={undefined}
      buttons={createMenuButtons(card, 'history', 'info')}
    />
  );
});
