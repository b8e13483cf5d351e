/*
 * Draws an RGBW light's tile together with its colour panel. One set of states feeds the tile, the
 * command hook and the panel. The hook's spinner marks the panel as waiting and puts the tile into
 * its error look when an answer is overdue.
 */
import { memo } from 'react';
import { DEVICE_TRAIT, getColorFromLevel } from '@/devices';
import type { States } from '@/store/types';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { getCompleteStates } from '../getCompleteStates';
import { PanelCard } from '../PanelCard';
import { useDeviceCommands } from '../useDeviceCommands';
import { ColorRgbwControlPanel } from './ColorRgbwControlPanel';

const { OnOff, ColorSpectrum } = DEVICE_TRAIT;
/**
 * Kept outside the component so that the fallback is the same object in each render.
 */
const off: States = { [OnOff]: { on: false }, [ColorSpectrum]: { value: '00:00:00:00' } };

/** Card of an RGBW light. It shows as off until the light has reported. */
export const DeviceRGBW = memo(function DeviceRGBW({
  iconName = 'color-lens',
  statusTitle = 'off',
  ...card
}: DeviceCardProps) {
  // The fallback keeps `states` defined, so the icon colour can be read below without a check.
  const states = getCompleteStates(card.states, ColorSpectrum) ?? off;
  const { spinner, send } = useDeviceCommands(card, states);
  return (
    <PanelCard
      {...card}
      iconName={iconName}
      statusTitle={statusTitle}
      iconColor={getColorFromLevel(states[ColorSpectrum].value as string | undefined)}
      states={states}
      isActive={!!states[OnOff]?.on}
      error={spinner.isOverdue}
      notScaleAnimation
      spinner={spinner}
      panel={<ColorRgbwControlPanel states={states} isWaiting={spinner.isSpinning} onControl={send} />}
    />
  );
});
