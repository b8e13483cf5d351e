import { type LegacyCardValue, levelOf, withLevel } from './LegacyCardValue';
import { LegacyCurtainPanel } from './LegacyCurtainPanel';
import { type LegacyCardProps, LegacyFrame } from './LegacyFrame';
import { useHeldValue } from './useHeldValue';

interface LegacyDeviceCurtainProps extends LegacyCardProps {
  val?: LegacyCardValue;
  /** Gets the level "-1" and what the curtain shall do: "on", "stop" or "off". */
  onControl?: (value: LegacyCardValue) => void;
  onChange?: (value: LegacyCardValue) => void;
}

const first: LegacyCardValue = { level: '0', state: 'close' };
const off: LegacyCardValue = { level: '0', state: 'off' };
const TOP_LEVEL = 6;

export function LegacyDeviceCurtain({
  val = first,
  iconName = 'view-column',
  statusTitle = 'Level',
  onControl,
  onChange,
  ...card
}: LegacyDeviceCurtainProps) {
  const { held, hold } = useHeldValue(val, off, card);
  const isActive = levelOf(held) !== 0;
  return (
    <LegacyFrame
      {...card}
      iconName={iconName}
      statusTitle={statusTitle}
      isActive={isActive}
      onEditPress={() => {
        const changed = withLevel(held, isActive ? 0 : TOP_LEVEL);
        onChange?.(changed);
        hold(changed);
      }}
      panel={<LegacyCurtainPanel statusTitle={statusTitle} onControl={onControl} />}
    />
  );
}
