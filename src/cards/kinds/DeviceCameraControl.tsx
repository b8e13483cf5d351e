import { memo } from 'react';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';
import { createMenuButtons } from './createMenuButtons';

/** Card of a camera that is listed as a device. A tap vibrates but opens nothing. */
export const DeviceCameraControl = memo(function DeviceCameraControl({
  iconName = 'highlight',
  ...card
}: DeviceCardProps) {
  return (
    <BaseControl
      {...card}
      iconName={iconName}
      states={undefined}
      isActive={false}
      error={!card.states}
      enableControl={false}
      onControl={() => {}}
      onRefreshState={undefined}
      buttons={createMenuButtons(card, 'info')}
    />
  );
});
