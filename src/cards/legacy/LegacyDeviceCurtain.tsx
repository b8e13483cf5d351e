import { getLevel, type LegacyCardValue, withLevel } from './LegacyCardValue';
import { LegacyCurtainPanel, TOP_LEVEL } from './LegacyCurtainPanel';
import { type LegacyCardProps, LegacyFrame } from './LegacyFrame';
import { useControllableValue } from './useControllableValue';

interface LegacyDeviceCurtainProps extends LegacyCardProps {
  val?: LegacyCardValue;
  /** Whether the card's panel shows the icon and the line of text. */
  showHeader?: boolean;
  /** Called with the level "-1" and the command as `state`: "on" opens, "stop" stops and "off" closes the curtain. */
  onControl?: (value: LegacyCardValue) => void;
  onChange?: (value: LegacyCardValue) => void;
}

const defaultValue: LegacyCardValue = { level: '0', state: 'close' };
const off: LegacyCardValue = { level: '0', state: 'off' };

export function LegacyDeviceCurtain({
  val = defaultValue,
  iconName = 'view-column',
  statusTitle = 'Level',
  showHeader,
  onControl,
  onChange,
  ...card
}: LegacyDeviceCurtainProps) {
  const { value, change } = useControllableValue(val, off, { ...card, onChange });
  const isActive = getLevel(value) !== 0;
  return (
    <LegacyFrame
      {...card}
      iconName={iconName}
      statusTitle={statusTitle}
      isActive={isActive}
      onEditPress={() => change(withLevel(value, isActive ? 0 : TOP_LEVEL))}
      panel={
        <LegacyCurtainPanel
          val={value}
          isControl={card.isControl}
          showHeader={showHeader}
          statusTitle={statusTitle}
          loadingTitle={card.loadingTitle}
          onControl={onControl}
        />
      }
    />
  );
}
