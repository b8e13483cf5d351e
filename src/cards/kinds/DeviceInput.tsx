import { memo } from 'react';
import { DEVICE_TRAIT } from '@/devices';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';
import { createMenuButtons } from './createMenuButtons';
import { getCompleteStates } from './getCompleteStates';

const { OnOff } = DEVICE_TRAIT;

/** Card of a contact that is wired to a hub or a module. Shows whether the contact is closed. */
export const DeviceInput = memo(function DeviceInput({ iconName = 'highlight', ...card }: DeviceCardProps) {
  const states = getCompleteStates(card.states, OnOff);
  return (
    <BaseControl
      {...card}
      iconName={iconName}
      states={states}
      isActive={!!states?.[OnOff].on}
      error={!states}
      onControl={undefined}
      buttons={createMenuButtons(card, 'history', 'info')}
    />
  );
});
