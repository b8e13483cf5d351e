import { memo } from 'react';
import { DEVICE_TRAIT, getColorFromLevel, isBlack } from '@/devices';
import { isSwitchedOff } from '@/devices/deviceLike';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { PanelCard } from '../PanelCard';
import { statesWith } from '../statesWith';
import { useCommands } from '../useCommands';
import { ColorControlPanel } from './ColorControlPanel';
import { colorOf } from './useLightColor';

/** A light whose picture has its colour. */
export const DeviceRGB = memo(function DeviceRGB({ iconName = 'color-lens', ...card }: DeviceCardProps) {
  const states = statesWith(card.states, DEVICE_TRAIT.ColorSpectrum);
  const { spinner, send } = useCommands(card, states);
  const isLit = !!states && !isSwitchedOff(states) && !isBlack(colorOf(states));
  return (
    <PanelCard
      {...card}
      iconName={iconName}
      // Black can't be seen on a dark tile.
      iconColor={isLit ? getColorFromLevel(colorOf(states)) : undefined}
      statusTitle=""
      spokenTitle={card.statusTitle}
      states={states}
      isActive={isLit}
      notScaleAnimation
      spinner={spinner}
      panel={<ColorControlPanel states={states} isWaiting={spinner.isSpinning} onControl={send} />}
    />
  );
});
