/*
 * Panel with a column of fan speeds and an icon that turns at the current speed. A choice becomes
 * a new value, which goes to `onPress` if the panel controls a device, and is otherwise stored and
 * reported through `onChange`.
 */
import { LayoutAnimation } from 'react-native';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { SpeedColumn } from '../kinds/fan/SpeedColumn';
import type { PanelButtonsStyle } from '../kinds/panelButtons';
import { getLevel, type LegacyCardValue, withLevel } from './LegacyCardValue';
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

const defaultValue: LegacyCardValue = { state: 'on', level: '2' };

export function LegacyFanSpeedPanel({
  val = defaultValue,
  numberOffSpeed = 4,
  routeDuration = 4000,
  isControl = false,
  onPress,
  onChange,
  ...panelProps
}: LegacyFanSpeedPanelProps) {
  // `val` can stand in for `off` here, because `off` is used only in select mode, which isn't
  // passed.
  const { value, change } = useControllableValue(val, val, { isControl, onChange });
  const level = getLevel(value);
  const choose = (speed: number) => {
    const chosen = withLevel(value, speed);
    // A controlling panel sends even the current speed again. An editor skips it: from level 1,
    // the presses 1, 3, 3, 0 report only 3 and 0.
    if (isControl) onPress?.(chosen);
    else if (speed !== level) {
      // Must come before `change`, because it animates the next layout update.
      LayoutAnimation.configureNext(CustomLayoutSpring);
      change(chosen);
    }
  };
  return (
    <LegacyPanel
      iconName="toys"
      statusTitle="Speed"
      {...panelProps}
      rotation={{ speed: level, periodMs: routeDuration }}
    >
      <SpeedColumn {...panelProps} count={numberOffSpeed} speed={level} onChoose={choose} />
    </LegacyPanel>
  );
}
