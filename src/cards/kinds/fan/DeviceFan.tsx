import { memo, useCallback } from 'react';
import { DEVICE_TRAIT, getNumberOffSpeed } from '@/devices';
import { Turning } from '@/platform/views/Turning';
import type { DeviceCommand } from '@/store/types';
import { Icon } from '@/ui/Icon';
import { useSettled } from '@/ui/press/useSettled';
import { common } from '@/ui/theme';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { PanelCard } from '../PanelCard';
import { statesWith } from '../statesWith';
import { useCommands } from '../useCommands';
import { FanControlPanel, speedOf } from './FanControlPanel';

const { OnOff } = DEVICE_TRAIT;
const palette = common();

interface DeviceFanProps extends DeviceCardProps {
  /** Duration of one turn of the icon at speed 1, in milliseconds. Speed 2 turns it twice as fast. */
  routeDuration?: number;
}

/** Card of a fan. The icon turns faster the faster the fan runs. */
export const DeviceFan = memo(function DeviceFan({
  iconName = 'toys',
  routeDuration,
  ...card
}: DeviceFanProps) {
  const states = statesWith(card.states, OnOff);
  const isActive = !!states?.[OnOff].on;
  const { spinner, send } = useCommands(card, states);
  // Debounced, because a user who taps through the speeds wants only the last one.
  const sendSoon = useSettled(send);
  const control = (command: DeviceCommand) => {
    spinner.start();
    sendSoon(command);
  };

  const speed = speedOf(states) ?? 0;
  const color = isActive
    ? (card.iconColorActive ?? palette.DEVICE_ICON_COLOR_ACTIVE)
    : (card.iconColorInactive ?? palette.DEVICE_ICON_COLOR_INACTIVE);
  const renderGlyph = useCallback(
    (size: number) => (
      <Turning speed={speed} periodMs={routeDuration} size={size}>
        <Icon name={iconName} size={size} color={color} />
      </Turning>
    ),
    [speed, routeDuration, iconName, color],
  );

  return (
    <PanelCard
      {...card}
      iconName={iconName}
      states={states}
      isActive={isActive}
      renderLeft={renderGlyph}
      notScaleAnimation
      spinner={spinner}
      panel={
        <FanControlPanel
          isControl
          states={states}
          iconName={iconName}
          statusTitle={card.statusTitle}
          loading={spinner.isSpinning}
          loadingTitle={card.loadingTitle}
          routeDuration={routeDuration}
          numberOffSpeed={card.device && getNumberOffSpeed(card.device)}
          onControl={control}
        />
      }
    />
  );
});
