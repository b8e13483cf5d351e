/*
 * Draws a tile that is never active, offers no control or refresh action, and shows an error while
 * the device has no states.
 */
import { memo } from 'react';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';
import { createMenuButtons } from './createMenuButtons';

/** Card of a device that can't be controlled from its tile. */
export const DeviceDefault = memo(function DeviceDefault({
  iconName = 'highlight',
  ...card
}: DeviceCardProps) {
  // The spread comes first, so that the props after it override the caller's.
  return (
    <BaseControl
      {...card}
      iconName={iconName}
      isActive={false}
      error={!card.states}
      onControl={undefined}
      onRefreshState={undefined}
      buttons={createMenuButtons(card, 'info')}
    />
  );
});
