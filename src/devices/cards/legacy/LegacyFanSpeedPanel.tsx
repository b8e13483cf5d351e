/*
 * Draws the fan's speed column for a card that holds its state in a LegacyCardValue. The level is
 * read from that value on each render and drives both the column and the turning glyph. A choice
 * is written into a value with withLevel and handed to onPress; the panel keeps no level of its
 * own, so the parent has to pass the new value back.
 */
import { SpeedColumn } from '../kinds/fan/SpeedColumn';
import { useTurning } from '../kinds/fan/useTurning';
import { PanelColumn } from '../kinds/PanelColumn';
import { type LegacyCardValue, levelOf, withLevel } from './LegacyCardValue';
import { LegacyPanelHeader } from './LegacyPanelHeader';

interface LegacyFanSpeedPanelProps {
  val: LegacyCardValue;
  numberOffSpeed: number;
  routeDuration: number;
  iconName: string;
  statusTitle: string;
  loadingTitle?: string;
  loading: boolean;
  onPress: (value: LegacyCardValue) => void;
}

export function LegacyFanSpeedPanel({
  val,
  numberOffSpeed,
  routeDuration,
  iconName,
  statusTitle,
  loadingTitle = 'Loading...',
  loading,
  onPress,
}: LegacyFanSpeedPanelProps) {
  const level = levelOf(val);
  // Called while loading too, since a hook can't be skipped; the header then leaves the style
  // unused.
  const turning = useTurning(level, routeDuration);
  return (
    <PanelColumn
      header={<LegacyPanelHeader iconName={iconName} loading={loading} style={turning} />}
      title={loading ? loadingTitle : statusTitle}
    >
      <SpeedColumn
        count={numberOffSpeed}
        speed={level}
        onChoose={(speed) => onPress(withLevel(val, speed))}
      />
    </PanelColumn>
  );
}
