/*
 * Draws a switch's tile from its on/off state and, when operated, asks the caller's `onControl`
 * for the opposite state.
 */
import { memo } from 'react';
import { DEVICE_TRAIT } from '@/devices';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';
import { createMenuButtons } from './createMenuButtons';
import { getCompleteStates } from './getCompleteStates';

const { OnOff } = DEVICE_TRAIT;

/** Card of a switch. A tap toggles it. */
export const DeviceOnOff = memo(function DeviceOnOff({ iconName = 'highlight', ...card }: DeviceCardProps) {
  const states = getCompleteStates(card.states, OnOff);
  // Missing states count as off here, and `error` tells them apart from a switch that is really
  // off.
  const isOn = !!states?.[OnOff].on;
  return (
    <BaseControl
      {...card}
      iconName={iconName}
      states={states}
      isActive={isOn}
      error={!states}
      onControl={() => card.onControl?.({ command: OnOff, params: { on: !isOn } })}
      buttons={createMenuButtons(card, 'today', 'history', 'info')}
    />
  );
});
