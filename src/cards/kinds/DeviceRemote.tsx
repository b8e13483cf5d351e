import { memo } from 'react';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';
import { createMenuButtons } from './createMenuButtons';

/** Card of an IR remote. A tap opens the remote's buttons, whatever the state of its IR blaster. */
export const DeviceRemote = memo(function DeviceRemote({ iconName = 'highlight', ...card }: DeviceCardProps) {
  return (
    <BaseControl
      {...card}
      iconName={iconName}
      isActive={false}
      loading={false}
      error={false}
      onPressDevice={() => card.onControl?.()}
      onControl={() => {}}
      opensScreen
      onRefreshState={undefined}
      buttons={createMenuButtons(card, 'today', 'info')}
    />
  );
});
