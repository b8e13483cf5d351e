import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { common } from '../theme';
import type { RowGeometry } from './rowGeometry';

interface RowLabelProps extends Pick<RowGeometry, 'height' | 'backgroundColor' | 'style'> {
  leftTitle?: string;
  rightTitle?: string;
  leftTitleStyle?: StyleProp<TextStyle>;
  rightTitleStyle?: StyleProp<TextStyle>;
  leftTitleColor?: ColorValue;
  rightTitleColor?: ColorValue;
}

const palette = common();

/** Two small labels at the ends of a line. */
export function RowLabel({
  leftTitle,
  rightTitle,
  leftTitleStyle,
  rightTitleStyle,
  leftTitleColor = palette.COLOR_TEXT_ACTIVE,
  rightTitleColor = palette.COLOR_TEXT_NORMAL,
  height,
  backgroundColor,
  style,
}: RowLabelProps) {
  return (
    <View style={[styles.line, { height, backgroundColor }, style]}>
      {!!leftTitle && (
        <Text numberOfLines={1} style={[styles.label, leftTitleStyle, { color: leftTitleColor }]}>
          {leftTitle}
        </Text>
      )}
      {!!rightTitle && (
        <Text numberOfLines={1} style={[styles.label, rightTitleStyle, { color: rightTitleColor }]}>
          {rightTitle}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  label: { flexShrink: 1, fontSize: palette.FONT_SIZE_SMALL },
});
