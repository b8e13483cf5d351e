import { memo } from 'react';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';
import { createMenuButtons } from './createMenuButtons';

/** Card of a speaker. A tap opens the speaker's music. */
export const DeviceSpeaker = memo(function DeviceSpeaker({
  iconName = 'highlight',
  ...card
}: DeviceCardProps) {
  return (
    <BaseControl
      {...card}
      iconName={iconName}
      isActive={false}
      error={!card.states}
      onControl={() => card.onControl?.()}
      opensScreen
      onRefreshState={undefined}
      buttons={createMenuButtons(card, 'today', 'history', 'info')}
    />
  );
});
