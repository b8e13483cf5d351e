import { memo } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { getAndroidTextOffset, MAX_BAR_FONT_SCALE } from '../fonts';
import { usePressThrottle } from '../press/usePressThrottle';
import { common } from '../theme';
import { ButtonBase } from './ButtonBase';

interface ButtonLabelBorderProps {
  title: string;
  onPress?: () => void;
  height?: number;
  /** Whether the button's left and right ends are round. */
  borderRadius?: boolean;
  backgroundColor?: ColorValue;
  titleColor?: ColorValue;
  titleStyle?: StyleProp<TextStyle>;
  disable?: boolean;
  style?: StyleProp<ViewStyle>;
}

const palette = common();

/** Small text button for navigation bars, in the shape of a pill. */
export const ButtonLabelBorder = memo(function ButtonLabelBorder({
  title,
  onPress,
  height = 25,
  borderRadius = true,
  backgroundColor = 'rgba(255, 255, 255, 0.1)',
  titleColor = palette.COLOR_TEXT_NORMAL,
  titleStyle,
  disable = false,
  style,
}: ButtonLabelBorderProps) {
  const runThrottled = usePressThrottle();
  return (
    <ButtonBase
      disable={disable}
      onPress={onPress && (() => runThrottled(onPress))}
      hitSlop={10}
      style={[
        styles.pill,
        // Only a minimum, because a larger font needs more height.
        { minHeight: height, backgroundColor },
        borderRadius && { borderRadius: height },
        disable && styles.disabled,
        style,
      ]}
    >
      <Text
        maxFontSizeMultiplier={MAX_BAR_FONT_SCALE}
        style={[styles.title, titleStyle, { color: titleColor }]}
      >{` ${title} `}</Text>
    </ButtonBase>
  );
});

const styles = StyleSheet.create({
  pill: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', paddingHorizontal: 10 },
  disabled: { opacity: 0.6 },
  title: {
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_TITLE,
    marginBottom: getAndroidTextOffset(4),
  },
});
