/*
 * Card of a colour light, which counts as lit while its colour isn't black. When it controls a
 * device, a tap opens the colour panel and the chosen colour is sent; as an editor, a tap switches
 * between black and the colour in `val`.
 */
import { getColorFromLevel } from '@/devices';
import type { LegacyCardValue } from './LegacyCardValue';
import { LegacyColorPanel, off } from './LegacyColorPanel';
import { type LegacyCardProps, LegacyFrame } from './LegacyFrame';
import { useControllableValue } from './useControllableValue';

interface LegacyDeviceRgbProps extends LegacyCardProps {
  val?: LegacyCardValue;
  onControl?: (value: LegacyCardValue) => void;
  onChange?: (value: LegacyCardValue) => void;
}

const BLACK = off.rgb;

export function LegacyDeviceRgb({
  val = off,
  iconName = 'color-lens',
  statusTitle = 'Brightness',
  onControl,
  onChange,
  ...card
}: LegacyDeviceRgbProps) {
  const { value, change, isLoading, request } = useControllableValue(val, off, { ...card, onChange });
  const isLit = value.rgb !== BLACK;
  const send = (chosen: LegacyCardValue) =>
    request(() => {
      card.onPress?.(chosen);
      onControl?.(chosen);
    });
  return (
    <LegacyFrame
      {...card}
      iconName={iconName}
      iconColor={getColorFromLevel(value.rgb)}
      statusTitle={statusTitle}
      isActive={isLit}
      isLoading={isLoading}
      onEditPress={() => {
        // Takes the colour from `val`, since `value` is already black when the light is off. With
        // ff:00:00, the first tap gives 00:00:00 and 'off', the second ff:00:00 and 'on'.
        const rgb = isLit ? BLACK : val.rgb;
        change({ ...value, rgb, state: rgb === BLACK ? 'off' : 'on' });
      }}
      panel={
        <LegacyColorPanel
          val={value}
          statusTitle={statusTitle}
          onChangColor={card.isControl ? send : change}
        />
      }
    />
  );
}
