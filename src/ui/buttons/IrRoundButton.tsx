import { memo } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { device } from '@/platform/device';
import { Blur } from '../Blur';
import { Icon } from '../Icon';
import { PressArea } from '../press/PressArea';
import { usePressThrottle } from '../press/usePressThrottle';
import { useStableHandlers } from '../press/useStableHandlers';
import { common } from '../theme';

interface IrRoundButtonProps {
  widthButton?: number;
  /** Whether the button has a fill. */
  hasBackground?: boolean;
  /** Replaces the default fill of translucent glass. */
  backgroundColor?: ColorValue;
  /** Blurs the content behind the button. */
  blurView?: boolean;
  /** Style of the button itself, but not of the `title` below it. Can give the button a shape that isn't round. */
  buttonStyle?: StyleProp<ViewStyle>;
  iconName?: string;
  iconSize?: number;
  iconColorActive?: ColorValue;
  iconStyle?: StyleProp<TextStyle>;
  /** Text inside the button, instead of an icon. */
  buttonTitle?: string;
  /** Text below the button. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Colour of `buttonTitle` and `title`. */
  titleColorActive?: ColorValue;
  accessibilityLabel?: string;
  /** For toggle buttons: whether it is on. */
  'aria-checked'?: boolean;
  /** False dims the button. It still reacts to presses. */
  isActive?: boolean;
  disable?: boolean;
  /** Handles a second press that follows soon after the first. By default it is dropped. */
  takesQuickTaps?: boolean;
  onPress?: () => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  onLongPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

const isIos = device.os === 'ios';
const palette = common();
const GLASS_COLOR = isIos ? 'transparent' : 'rgba(255, 255, 255, 0.3)';

/**
 * A round key, as on a remote control. It doesn't re-render if only its handlers change, because a remote has about
 * thirty keys.
 */
export function IrRoundButton({
  onPress,
  onPressIn,
  onPressOut,
  onLongPress,
  ...keyProps
}: IrRoundButtonProps) {
  const stableHandlers = useStableHandlers({ onPress, onPressIn, onPressOut, onLongPress });
  // `onLongPress` is only passed on if the caller has set it. Otherwise a long press would no longer trigger `onPress`.
  return (
    <MemoisedKey {...keyProps} {...stableHandlers} onLongPress={onLongPress && stableHandlers.onLongPress} />
  );
}

const MemoisedKey = memo(function MemoisedKey({
  widthButton = 85,
  hasBackground = true,
  backgroundColor,
  blurView = isIos && !backgroundColor,
  buttonStyle,
  iconName,
  iconSize = 34,
  iconColorActive = palette.IR_COLOR_ACTIVE,
  iconStyle,
  buttonTitle,
  title,
  titleStyle,
  titleColorActive = palette.IR_COLOR_ACTIVE,
  accessibilityLabel = title ?? buttonTitle,
  isActive = false,
  disable = false,
  takesQuickTaps = false,
  onPress,
  onPressIn,
  onPressOut,
  onLongPress,
  containerStyle,
  'aria-checked': isChecked,
}: IrRoundButtonProps) {
  const runThrottled = usePressThrottle();
  const surfaceStyle = [
    styles.surface,
    { width: widthButton, height: widthButton, borderRadius: widthButton / 2 },
    hasBackground && { backgroundColor: backgroundColor ?? GLASS_COLOR },
    buttonStyle,
  ];
  const role = isChecked === undefined ? 'button' : 'switch';
  const content = (
    <>
      {blurView && <Blur />}
      {blurView && !isIos && <View style={[StyleSheet.absoluteFill, styles.shade]} />}
      {buttonTitle ? (
        <Text numberOfLines={1} style={[styles.buttonTitle, { color: titleColorActive }]}>
          {buttonTitle}
        </Text>
      ) : (
        <Icon name={iconName} size={iconSize} color={iconColorActive} style={iconStyle} />
      )}
    </>
  );
  return (
    <View style={[styles.container, !isActive && styles.dimmed, containerStyle]}>
      {disable ? (
        <View accessible role={role} aria-disabled aria-label={accessibilityLabel} style={surfaceStyle}>
          {content}
        </View>
      ) : (
        <PressArea
          role={role}
          aria-checked={isChecked}
          accessibilityLabel={accessibilityLabel}
          delayPressIn={0}
          onPress={() => (takesQuickTaps ? onPress?.() : runThrottled(() => onPress?.()))}
          onPressIn={onPressIn}
          onPressOut={onPressOut}
          onLongPress={onLongPress}
          style={surfaceStyle}
        >
          {content}
        </PressArea>
      )}
      {!!title && (
        <Text numberOfLines={1} style={[styles.title, { color: titleColorActive }, titleStyle]}>
          {title}
        </Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  dimmed: { opacity: 0.4 },
  // Dims the bright blur, so that the icon stands out.
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  surface: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  buttonTitle: { fontSize: 24, fontWeight: palette.FONT_WEIGHT_HEADER },
  title: {
    marginTop: 8,
    textAlign: 'center',
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
});
