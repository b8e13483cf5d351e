/*
 * Card of a device that only reports: it passes `isReadOnly` to the frame and offers no command or
 * edit of its own.
 */
import { useState } from 'react';
import type { LegacyCardValue } from './LegacyCardValue';
import { type LegacyCardProps, LegacyFrame } from './LegacyFrame';

interface LegacyDeviceSensorProps extends Omit<LegacyCardProps, 'isControl'> {
  val?: LegacyCardValue;
  /** 1 for a sensor whose tile never shows as active. */
  typeSensor?: 0 | 1;
}

const off: LegacyCardValue = { level: '0' };

export function LegacyDeviceSensor({
  val = off,
  typeSensor = 0,
  statusTitle = 'on',
  ...card
}: LegacyDeviceSensorProps) {
  const [value, setValue] = useState(card.selectMode ? off : val);
  // Setting the state during the render avoids showing the old report first. It ends after one
  // repeat, because `value` then equals `val`.
  if (!card.selectMode && typeSensor === 0 && value !== val) setValue(val);
  return (
    <LegacyFrame
      {...card}
      isReadOnly
      statusTitle={statusTitle}
      isActive={typeSensor === 0 && value.state !== 'off'}
      hasLitShadow={value.level !== '0'}
    />
  );
}
