import { memo } from 'react';
import { DEVICE_TRAIT, getColorFromLevel } from '@/devices';
import type { States } from '@/store/types';
import { useSpinner } from '../../control/useSpinner';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { PanelCard } from '../PanelCard';
import { statesWith } from '../statesWith';
import { ColorRgbwControlPanel } from './ColorRgbwControlPanel';

const { OnOff, ColorSpectrum } = DEVICE_TRAIT;
const off: States = { [OnOff]: { on: false }, [ColorSpectrum]: { value: '00:00:00:00' } };

/** A colour light that has a white of its own. Until it reports it counts as off. */
export const DeviceRGBW = memo(function DeviceRGBW({
  iconName = 'color-lens',
  statusTitle = 'off',
  ...card
}: DeviceCardProps) {
  const states = statesWith(card.states, ColorSpectrum) ?? off;
  const spinner = useSpinner({ ...card, states, loading: false });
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
      panel={
        <ColorRgbwControlPanel
          states={states}
          isWaiting={spinner.isSpinning}
          onControl={(command) => {
            spinner.start();
            card.onControl?.(command);
          }}
        />
      }
    />
  );
});
