import {
  ActivityIndicator,
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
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
  style?: StyleProp<ViewStyle>;
  borderRadius?: number;
  width?: number;
  height?: number;
  disable?: boolean;
}

interface ButtonBarProps extends ButtonProps {
  /** What stays free beside the widest bar. */
  margin: number;
  /** An exact width: wins over `width`. */
  widthButton?: number;
  /** A spinner before the title; presses do nothing. */
  isBusy?: boolean;
}

const palette = common();

/** The filled bar with a title that all buttons of forms, sheets and dialogs are. */
export function ButtonBar({
  title = '',
  onPress,
  backgroundColor,
  color,
  style,
  borderRadius,
  width,
  height,
  disable = false,
  margin,
  widthButton,
  isBusy = false,
}: ButtonBarProps) {
  const widest = useWindowDimensions().width - margin;
  const look = [
    styles.bar,
    {
      width: widthButton || Math.min(width || widest, widest),
      height,
      backgroundColor,
      borderRadius,
    },
    style,
    disable && styles.disabled,
  ];
  const content = (
    <>
      {isBusy && <ActivityIndicator size="small" color="white" style={styles.spinner} />}
      <Text numberOfLines={1} style={[styles.title, { color }]}>
        {` ${title} `}
      </Text>
    </>
  );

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
