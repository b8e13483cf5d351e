import { memo } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { windowSize } from '../screenSize';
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

const MARGIN = 24;
const palette = common();
const defaultWidth = Math.min(300, windowSize.width - MARGIN);

/** The main action of a form: a filled bar. */
export const Button = memo(function Button({
  title,
  onPress,
  backgroundColor = palette.BACKGROUND_COLOR_BUTTON_ACTIVE,
  color = palette.COLOR_TEXT_ACTIVE_ROW,
  titleStyle,
  style,
  rounded = false,
  borderRadius = 20,
  full = false,
  width = defaultWidth,
  height = 40,
  disable = false,
}: ButtonProps) {
  const windowWidth = useWindowDimensions().width;
  return (
    <ButtonBase
      disable={disable}
      onPress={onPress}
      style={[
        styles.bar,
        { width: full ? windowWidth : Math.min(width, windowWidth - MARGIN), height, backgroundColor },
        style,
        rounded && { borderRadius },
        disable && styles.disabled,
      ]}
    >
      <Text numberOfLines={1} style={[styles.title, { color }, titleStyle]}>
        {` ${title ?? ''} `}
      </Text>
    </ButtonBase>
  );
});

const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', paddingHorizontal: 12 },
  disabled: { opacity: 0.8 },
  title: { fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_HEADER },
});
