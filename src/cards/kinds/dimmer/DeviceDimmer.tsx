/*
 * Connects a dimmable lamp's tile to its brightness panel. Both get the same states, and the
 * panel's switch and slider send their commands through one `send`. The spinner that comes with it
 * also puts the panel into its loading state, which blocks the power button.
 */
import { memo } from 'react';
import { DEVICE_TRAIT, getBrightnessRange } from '@/devices';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { getCompleteStates } from '../getCompleteStates';
import { PanelCard } from '../PanelCard';
import { useDeviceCommands } from '../useDeviceCommands';
import { DimmerControlPanel } from './DimmerControlPanel';

const { OnOff } = DEVICE_TRAIT;

/** Card of a dimmable lamp. */
export const DeviceDimmer = memo(function DeviceDimmer({ iconName = 'highlight', ...card }: DeviceCardProps) {
  // The active look depends on the on/off trait alone: a lamp that reports on with brightness 0
  // still counts as active.
  const states = getCompleteStates(card.states, OnOff);
  const { spinner, send } = useDeviceCommands(card, states);
  return (
    <PanelCard
      {...card}
      iconName={iconName}
      states={states}
      isActive={!!states?.[OnOff].on}
      notScaleAnimation
      spinner={spinner}
      panel={
        <DimmerControlPanel
          isControl
          {...getBrightnessRange(card.device)}
          states={states}
          iconName={iconName}
          statusTitle={card.statusTitle}
          loadingTitle={card.loadingTitle}
          loading={spinner.isSpinning}
          onControl={send}
        />
      }
    />
  );
});
