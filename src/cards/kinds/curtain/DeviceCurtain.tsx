import isEqual from 'fast-deep-equal';
import { memo } from 'react';
import { DEVICE_TRAIT, getCurtainClosedLevel } from '@/devices';
import type { DeviceCommand } from '@/store/types';
import { useSpinner } from '../../control/useSpinner';
import type { DeviceCardProps } from '../../DeviceCardProps';
import { getCompleteStates } from '../getCompleteStates';
import { PanelCard } from '../PanelCard';
import { CurtainControlPanel } from './CurtainControlPanel';

const { Level, StartStop } = DEVICE_TRAIT;

/** Card of a curtain, a blind or a screen. The card is active unless the curtain is fully closed. */
export const DeviceCurtain = memo(function DeviceCurtain({
  iconName = 'view-column',
  ...card
}: DeviceCardProps) {
  const states = getCompleteStates(card.states, Level);
  // The spinner waits for a changed level, because other reports don't mean that the curtain has moved.
  const levelOnly = states && { [Level]: states[Level] };
  const spinner = useSpinner({ ...card, states: levelOnly, loading: false }, isEqual);

  const control = (command: DeviceCommand) => {
    if (command.command === StartStop) spinner.startHidden();
    else spinner.start();
    card.onControl?.(command);
  };

  return (
    <PanelCard
      {...card}
      iconName={iconName}
      states={states}
      isActive={Math.trunc(Number(states?.[Level].level)) < getCurtainClosedLevel(card.device)}
      scaleIcon
      notScaleAnimation
      spinner={spinner}
      panel={
        <CurtainControlPanel
          isControl
          device={card.device}
          states={states}
          iconName={iconName}
          statusTitle={card.statusTitle}
          loadingTitle={card.loadingTitle}
          loading={spinner.isSpinning}
          onControl={control}
        />
      }
    />
  );
});
