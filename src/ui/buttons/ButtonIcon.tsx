import { memo } from 'react';
import { Animated, type ColorValue, Keyboard, StyleSheet } from 'react-native';
import { Icon } from '../Icon';
import type { AnimatedViewStyle } from '../motion/animation';
import { PressArea } from '../press/PressArea';
import { usePressThrottle } from '../press/usePressThrottle';

export interface ButtonIconProps {
  iconName?: string;
  size?: number;
  iconColor?: ColorValue;
  backgroundColor?: ColorValue;
  /** Whether a press shows a ripple. False fades the button instead. */
  materialButton?: boolean;
  onPress?: () => void;
  /** Handles each of several quick taps. By default only the first one counts. */
  takesQuickTaps?: boolean;
  dismissKeyboard?: boolean;
  disable?: boolean;
  /** May contain animated values. */
  style?: AnimatedViewStyle;
  /** Names the action for screen readers. Default: the name of the icon. */
  accessibilityLabel?: string;
  tabIndex?: 0 | -1;
}

const PADDING = 16;

/** A round icon button. */
export const ButtonIcon = memo(function ButtonIcon({
  iconName,
  size = 26,
  iconColor = '#fff',
  backgroundColor = 'transparent',
  materialButton = true,
  onPress,
  takesQuickTaps = false,
  dismissKeyboard = true,
  disable = false,
  style,
  accessibilityLabel = iconName?.replace(/[-_]/g, ' '),
  tabIndex,
}: ButtonIconProps) {
  const runThrottled = usePressThrottle(takesQuickTaps ? 0 : undefined);
  const diameter = size + PADDING;
  const buttonStyle = [
    styles.circle,
    { backgroundColor, width: diameter, height: diameter, borderRadius: diameter / 2 },
    style,
    disable && styles.disabled,
  ];
  const icon = <Icon name={iconName} size={size} color={iconColor} />;

  if (!onPress || disable) {
    return (
      <Animated.View
        accessible={disable}
        role={disable ? 'button' : undefined}
        aria-disabled={disable}
        aria-label={disable ? accessibilityLabel : undefined}
        style={buttonStyle}
      >
        {icon}
      </Animated.View>
    );
  }
  const press = () =>
    runThrottled(() => {
      if (dismissKeyboard) Keyboard.dismiss();
      onPress();
    });
  return (
    <PressArea
      feedback={materialButton ? 'ripple' : 'fade'}
      keepsFocus={!dismissKeyboard}
      onPress={press}
      accessibilityLabel={accessibilityLabel}
      tabIndex={tabIndex}
      style={buttonStyle}
    >
      {icon}
    </PressArea>
  );
});

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  disabled: { opacity: 0.6 },
});
