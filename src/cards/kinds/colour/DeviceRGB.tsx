import { memo } from 'react';
import { DEVICE_TRAIT, getColorFromLevel, isBlack } from '@/devices';
import { isSwitchedOff } from '@/devices/deviceLike';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { getCompleteStates } from '../getCompleteStates';
import { PanelCard } from '../PanelCard';
import { useDeviceCommands } from '../useDeviceCommands';
import { ColorControlPanel } from './ColorControlPanel';
import { getColorSpectrum } from './useLightColor';

/** Card of a colour light. Its icon has the light's colour. */
export const DeviceRGB = memo(function DeviceRGB({ iconName = 'color-lens', ...card }: DeviceCardProps) {
  const states = getCompleteStates(card.states, DEVICE_TRAIT.ColorSpectrum);
  const { spinner, send } = useDeviceCommands(card, states);
  const isLit = !!states && !isSwitchedOff(states) && !isBlack(getColorSpectrum(states));
  return (
    <PanelCard
      {...card}
      iconName={iconName}
      // An unlit light has the default icon colour, because a black icon would be invisible on a dark tile.
      iconColor={isLit ? getColorFromLevel(getColorSpectrum(states)) : undefined}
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
