import { irGetIconAndNameFan } from '@/devices';
import { IrRoundButton } from '@/ui/buttons';
import { FanPad } from '../FanPad';
import { scaleToFit } from '../KeyBlock';
import { type LearnedPadProps, useLearnedKeys } from './useLearnedKeys';

const KEYS = ['fan_onOff', 'fan_timer', 'fan_swing', 'fan_auto', 'fan_speed'] as const;
const NEEDS = { width: 400, height: 560 };

export function IrFanRemote(props: LearnedPadProps) {
  const { keyFor, sheet } = useLearnedKeys(props, (id) => irGetIconAndNameFan(id).displayName);
  const { width, height } = props.size;
  // On a narrow phone only the width counts, because the keys then always fit into the height.
  const scale = width < NEEDS.width ? width / NEEDS.width : scaleToFit({ width, height }, NEEDS);
  return (
    <>
      <FanPad
        keys={KEYS}
        scale={scale}
        renderKey={(buttonId, look) => {
          const { icon, name } = irGetIconAndNameFan(buttonId);
          return <IrRoundButton {...keyFor(buttonId)} iconName={icon} title={name} {...look} />;
        }}
      />
      {sheet}
    </>
  );
}
