import { memo } from 'react';
import { DEVICE_TRAIT } from '@/devices';
import { BaseControl } from '../control/BaseControl';
import type { DeviceCardProps } from '../DeviceCardProps';
import { createMenuButtons } from './createMenuButtons';
import { getCompleteStates } from './getCompleteStates';

const { LockUnlock, Battery } = DEVICE_TRAIT;

/** Card of a door lock. It is active while the door is unlocked. */
export const DeviceDoorLock = memo(function DeviceDoorLock({
  iconName = 'highlight',
  ...card
}: DeviceCardProps) {
  const states = getCompleteStates(card.states, LockUnlock);
  const isLocked = !!states?.[LockUnlock].lock;
  const battery = states?.[Battery]?.battery;
  return (
    <BaseControl
      {...card}
      iconName={iconName}
      states={states}
      isActive={!!states && !isLocked}
      error={!states}
      // If the door has just locked itself, a tap that was meant to lock it would unlock it.
      ignoresLateTaps
      rightTitleBottom={battery === undefined ? undefined : `⚡${battery}%`}
      onControl={() => card.onControl?.({ command: LockUnlock, params: { lock: !isLocked } })}
      buttons={createMenuButtons(card, 'today', 'history', 'info')}
    />
  );
});
