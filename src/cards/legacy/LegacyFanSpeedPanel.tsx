import { LayoutAnimation } from 'react-native';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { SpeedColumn } from '../kinds/fan/SpeedColumn';
import type { PanelButtonsStyle } from '../kinds/panelButtons';
import { type LegacyCardValue, levelOf, withLevel } from './LegacyCardValue';
import { LegacyPanel, type LegacyPanelBaseProps } from './LegacyPanel';
import { useControllableValue } from './useControllableValue';

interface LegacyFanSpeedPanelProps extends LegacyPanelBaseProps, PanelButtonsStyle {
  val?: LegacyCardValue;
  numberOffSpeed?: number;
  routeDuration?: number;
  /** Whether a press only calls `onPress`. Otherwise the panel changes the value itself and calls `onChange`. */
  isControl?: boolean;
  onPress?: (value: LegacyCardValue) => void;
  onChange?: (value: LegacyCardValue) => void;
}

const first: LegacyCardValue = { state: 'on', level: '2' };

export function LegacyFanSpeedPanel({
  val = first,
  numberOffSpeed = 4,
  routeDuration = 4000,
  isControl = false,
  onPress,
  onChange,
  ...look
}: LegacyFanSpeedPanelProps) {
  const { held, change } = useControllableValue(val, val, { isControl, onChange });
  const level = levelOf(held);
  const choose = (speed: number) => {
    const chosen = withLevel(held, speed);
    if (isControl) onPress?.(chosen);
    else if (speed !== level) {
      LayoutAnimation.configureNext(CustomLayoutSpring);
      change(chosen);
    }
  };
  return (
    <LegacyPanel
      iconName="toys"
      statusTitle="Speed"
      {...look}
      turning={{ speed: level, periodMs: routeDuration }}
    >
      <SpeedColumn {...look} count={numberOffSpeed} speed={level} onChoose={choose} />
    </LegacyPanel>
  );
}
