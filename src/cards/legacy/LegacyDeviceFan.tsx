import { getLevel, type LegacyCardValue, withLevel } from './LegacyCardValue';
import { LegacyFanSpeedPanel } from './LegacyFanSpeedPanel';
import { type LegacyCardProps, LegacyFrame } from './LegacyFrame';
import { useControllableValue } from './useControllableValue';

interface LegacyDeviceFanProps extends LegacyCardProps {
  val?: LegacyCardValue;
  /** Number of speeds, including off. */
  numberOffSpeed?: number;
  /** Duration of one turn of the icon at level 1, in milliseconds. Level 2 turns it twice as fast. */
  routeDuration?: number;
  onControl?: (value: LegacyCardValue) => void;
  onChange?: (value: LegacyCardValue) => void;
}

const defaultValue: LegacyCardValue = { state: 'on', level: '3' };
const off: LegacyCardValue = { state: 'off', level: '0' };

export function LegacyDeviceFan({
  val = defaultValue,
  numberOffSpeed = 4,
  routeDuration = 4000,
  iconName = 'toys',
  statusTitle = 'Speed',
  onControl,
  onChange,
  ...card
}: LegacyDeviceFanProps) {
  const { value, change, isLoading, request } = useControllableValue(val, off, { ...card, onChange });
  const level = getLevel(value);
  const isChoice = card.selectMode && !card.isControl;
  return (
    <LegacyFrame
      {...card}
      iconName={iconName}
      statusTitle={statusTitle}
      isActive={level !== 0}
      isLoading={isLoading}
      rotation={{ speed: isChoice ? 0 : level, periodMs: routeDuration }}
      onEditPress={() => change(withLevel(value, level === 0 ? numberOffSpeed - 1 : 0))}
      panel={
        <LegacyFanSpeedPanel
          val={value}
          isControl={card.isControl}
          numberOffSpeed={numberOffSpeed}
          routeDuration={routeDuration}
          iconName={iconName}
          statusTitle={statusTitle}
          loadingTitle={card.loadingTitle}
          loading={isLoading}
          onPress={(chosen) =>
            request(() => {
              card.onPress?.(chosen);
              onControl?.(chosen);
            })
          }
          onChange={change}
        />
      }
    />
  );
}

export const LegacyDeviceFan5Level = (props: LegacyDeviceFanProps) => (
  <LegacyDeviceFan numberOffSpeed={5} routeDuration={5000} {...props} />
);
