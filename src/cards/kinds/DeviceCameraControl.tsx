import { memo } from 'react';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';
import { menuButtons } from './menuButtons';

/** A camera among the devices: a tap is felt but leads nowhere. */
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
      buttons={menuButtons(card, 'info')}
    />
  );
});
