import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text } from 'react-native';
import { common } from '../theme';

/** The name of a screen. One that is too long for its line takes two of smaller letters, or of still smaller ones. */
export function ScreenTitle({ title }: { title: string }) {
  const [tried, setTried] = useState({ title, look: 0 });
  const look = tried.title === title ? tried.look : 0;
  const { fontSize, lineHeight, lines } = LOOKS[look];
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const isTooLong = nativeEvent.layout.height > (lines + 0.5) * (lineHeight ?? 1.25 * fontSize);
    if (isTooLong && look < LOOKS.length - 1) setTried({ title, look: look + 1 });
  };
  return (
    <Text
      role="heading"
      // One line more than it may take shows that it needs them.
      numberOfLines={look < LOOKS.length - 1 ? lines + 1 : lines}
      onLayout={measure}
      style={[styles.title, { fontSize, lineHeight }]}
    >
      {title}
    </Text>
  );
}

const palette = common();

const inTwoLines = (fontSize: number) => ({ fontSize, lineHeight: 1.1 * fontSize, lines: 2 });
const LOOKS: { fontSize: number; lineHeight?: number; lines: number }[] = [
  { fontSize: palette.FONT_SIZE_HEADER, lines: 1 },
  inTwoLines(palette.FONT_SIZE_TITLE),
  inTwoLines(palette.FONT_SIZE_SMALL),
];

const styles = StyleSheet.create({
  title: { color: palette.COLOR_TEXT_NORMAL, fontWeight: palette.FONT_WEIGHT_HEADER },
});
