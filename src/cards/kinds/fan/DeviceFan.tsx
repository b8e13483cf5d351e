/*
 * Shows a fan as a tile with a turning icon and a panel for speed and power. Reported states set
 * the icon's speed and colour, so a tap in the panel doesn't change the tile's icon until the fan
 * reports. Commands go the other way, through a debounce that speed and power share.
 */
import { memo, useCallback } from 'react';
import { DEVICE_TRAIT, getNumberOffSpeed } from '@/devices';
import { RotatingView } from '@/platform/views/RotatingView';
import type { DeviceCommand } from '@/store/types';
import { Icon } from '@/ui/Icon';
import { useDebouncedCallback } from '@/ui/press/useDebouncedCallback';
import { common } from '@/ui/theme';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { getCompleteStates } from '../getCompleteStates';
import { PanelCard } from '../PanelCard';
import { useDeviceCommands } from '../useDeviceCommands';
import { FanControlPanel, getFanSpeed } from './FanControlPanel';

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
  const states = getCompleteStates(card.states, OnOff);
  const isActive = !!states?.[OnOff].on;
  const { spinner, send } = useDeviceCommands(card, states);
  // Debounced, because a user who taps through the speeds wants only the last one.
  const sendDebounced = useDebouncedCallback(send);
  // The spinner starts at the tap, not when the debounce lets the command through. Quick taps on
  // 1, 2 and 3 start it three times but send only speed 3.
  const control = (command: DeviceCommand) => {
    spinner.start();
    sendDebounced(command);
  };

  // An unknown speed counts as 0 here, so a fan that is on without a reported speed has the active
  // colour but a speed of 0.
  const speed = getFanSpeed(states) ?? 0;
  const color = isActive
    ? (card.iconColorActive ?? palette.DEVICE_ICON_COLOR_ACTIVE)
    : (card.iconColorInactive ?? palette.DEVICE_ICON_COLOR_INACTIVE);
  // Each value that the icon uses must be in the dependency list, or the tile would keep drawing
  // the old one.
  const renderIcon = useCallback(
    (size: number) => (
      <RotatingView speed={speed} periodMs={routeDuration} size={size}>
        <Icon name={iconName} size={size} color={color} />
      </RotatingView>
    ),
    [speed, routeDuration, iconName, color],
  );

  // Without a device, `numberOffSpeed` is undefined and the panel uses its default of 4.
  return (
    <PanelCard
      {...card}
      iconName={iconName}
      states={states}
      isActive={isActive}
      renderLeft={renderIcon}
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
