import { type LegacyCardValue, levelOf, withLevel } from './LegacyCardValue';
import { LegacyCurtainPanel, TOP_LEVEL } from './LegacyCurtainPanel';
import { type LegacyCardProps, LegacyFrame } from './LegacyFrame';
import { useHeldValue } from './useHeldValue';

interface LegacyDeviceCurtainProps extends LegacyCardProps {
  val?: LegacyCardValue;
  /** The glyph and the line of text on the card's panel. */
  showHeader?: boolean;
  /** Gets the level "-1" and what the curtain shall do: "on", "stop" or "off". */
  onControl?: (value: LegacyCardValue) => void;
  onChange?: (value: LegacyCardValue) => void;
}

const first: LegacyCardValue = { level: '0', state: 'close' };
const off: LegacyCardValue = { level: '0', state: 'off' };

export function LegacyDeviceCurtain({
  val = first,
  iconName = 'view-column',
  statusTitle = 'Level',
  showHeader,
  onControl,
  onChange,
  ...card
}: LegacyDeviceCurtainProps) {
  const { held, change } = useHeldValue(val, off, { ...card, onChange });
  const isActive = levelOf(held) !== 0;
  return (
    <LegacyFrame
      {...card}
      iconName={iconName}
      statusTitle={statusTitle}
      isActive={isActive}
      onEditPress={() => change(withLevel(held, isActive ? 0 : TOP_LEVEL))}
      panel={
        <LegacyCurtainPanel
          val={held}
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
