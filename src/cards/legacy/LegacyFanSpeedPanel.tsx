import { SpeedColumn } from '../kinds/fan/SpeedColumn';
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
  return (
    <PanelColumn
      header={
        <LegacyPanelHeader
          iconName={iconName}
          loading={loading}
          turning={{ speed: level, periodMs: routeDuration }}
        />
      }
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
