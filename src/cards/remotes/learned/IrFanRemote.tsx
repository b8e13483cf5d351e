/*
 * Feeds five fixed fan keys to FanPad and draws each as a round button with the handlers from
 * useLearnedKeys. The sheet must be rendered too, or the choices to learn and remove keys would
 * not appear.
 */
import { irGetIconAndNameFan } from '@/devices';
import { IrRoundButton } from '@/ui/buttons';
import { FanPad } from '../FanPad';
import { getFittingScale } from '../KeyBlock';
import { type LearnedPadProps, useLearnedKeys } from './useLearnedKeys';

const KEYS = ['fan_onOff', 'fan_timer', 'fan_swing', 'fan_auto', 'fan_speed'] as const;
const FULL_SIZE = { width: 400, height: 560 };

export function IrFanRemote(props: LearnedPadProps) {
  const { getKeyProps, sheet } = useLearnedKeys(props, (id) => irGetIconAndNameFan(id).displayName);
  // A width of 360 gives a scale of 360 / 400 = 0.9, whatever the height.
  const { width, height } = props.size;
  // On a narrow phone only the width counts, because the keys then always fit into the height.
  const scale =
    width < FULL_SIZE.width ? width / FULL_SIZE.width : getFittingScale({ width, height }, FULL_SIZE);
  return (
    <>
      <FanPad
        keys={KEYS}
        scale={scale}
        renderKey={(buttonId, style) => {
          const { icon, name } = irGetIconAndNameFan(buttonId);
          return <IrRoundButton {...getKeyProps(buttonId)} iconName={icon} title={name} {...style} />;
        }}
      />
      {sheet}
    </>
  );
}
