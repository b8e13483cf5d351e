import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text } from 'react-native';
import { common } from '../theme';

/** The name of a screen. One that is too long for its line takes two smaller ones. */
export function ScreenTitle({ title }: { title: string }) {
  const [long, setLong] = useState<string>();
  const isLong = long === title;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.height > 1.8 * palette.FONT_SIZE_HEADER) setLong(title);
  };
  return (
    <Text role="heading" numberOfLines={2} onLayout={measure} style={[styles.title, isLong && styles.long]}>
      {title}
    </Text>
  );
}

const palette = common();

const styles = StyleSheet.create({
  title: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  long: { fontSize: palette.FONT_SIZE_TITLE, lineHeight: 1.1 * palette.FONT_SIZE_TITLE },
});
