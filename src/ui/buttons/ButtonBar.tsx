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
  /** As wide as the window. */
  full?: boolean;
  width?: number;
  height?: number;
  disable?: boolean;
}

interface ButtonBarProps extends ButtonProps {
  /** What stays free beside the widest bar. */
  margin: number;
  /** An exact width: wins over `width` and `full`. */
  widthButton?: number;
  hasSpinner?: boolean;
  /** Presses do nothing for now. */
  isBusy?: boolean;
  /** It only looks like a button. */
  isLabel?: boolean;
}

const palette = common();

/** The filled bar with a title that all buttons of forms, sheets and dialogs are. */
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
  const widest = windowWidth - margin;
  const look = [
    styles.bar,
    {
      width: widthButton || (full ? windowWidth : Math.min(width || widest, widest)),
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

  if (isLabel) return <View style={look}>{content}</View>;
  if (isBusy && !disable) return <PressArea style={look}>{content}</PressArea>;
  return (
    <ButtonBase disable={disable} onPress={onPress} style={look}>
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
