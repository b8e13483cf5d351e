import {
  ActivityIndicator,
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';
import { ButtonBase } from './ButtonBase';

export interface ButtonProps {
  title?: string;
  onPress?: () => void;
  backgroundColor?: ColorValue;
  color?: ColorValue;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  rounded?: boolean;
  borderRadius?: number;
  /** Makes the button as wide as the window. */
  full?: boolean;
  width?: number;
  height?: number;
  disable?: boolean;
}

interface ButtonBarProps extends ButtonProps {
  /** Smallest space beside the button, left and right together. Ignored with `full` and `widthButton`. */
  margin: number;
  /** Exact width. Overrides `width` and `full`. */
  widthButton?: number;
  hasSpinner?: boolean;
  /** Ignores presses without looking disabled. */
  isBusy?: boolean;
  /** Renders a plain view that only looks like a button. */
  isLabel?: boolean;
}

const palette = common();

/** Filled bar with a title: the base of `Button` and `ButtonOverlay`. */
export function ButtonBar({
  title = '',
  onPress,
  backgroundColor,
  color,
  titleStyle,
  style,
  rounded = true,
  borderRadius,
  full = false,
  width,
  height,
  disable = false,
  margin,
  widthButton,
  hasSpinner = false,
  isBusy = false,
  isLabel = false,
}: ButtonBarProps) {
  const windowWidth = useWindowDimensions().width;
  const maxWidth = windowWidth - margin;
  const buttonStyle = [
    styles.bar,
    {
      width: widthButton || (full ? windowWidth : Math.min(width || maxWidth, maxWidth)),
      height,
      backgroundColor,
    },
    style,
    rounded && { borderRadius },
    disable && !isLabel && styles.disabled,
  ];
  const content = (
    <>
      {hasSpinner && <ActivityIndicator size="small" color="white" style={styles.spinner} />}
      <Text numberOfLines={1} style={[styles.title, { color }, titleStyle]}>
        {` ${title} `}
      </Text>
    </>
  );

  if (isLabel) return <View style={buttonStyle}>{content}</View>;
  if (isBusy && !disable) return <PressArea style={buttonStyle}>{content}</PressArea>;
  return (
    <ButtonBase disable={disable} onPress={onPress} style={buttonStyle}>
      {content}
    </ButtonBase>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: 8,
  },
  disabled: { opacity: 0.8 },
  spinner: { marginRight: 4 },
  title: { flexShrink: 1, fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_HEADER },
});
