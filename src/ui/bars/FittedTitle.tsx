import { useState } from 'react';
import { type LayoutChangeEvent, PixelRatio, Text, type TextProps } from 'react-native';
import { MAX_BAR_FONT_SCALE } from '../fonts';

interface TitleStyle {
  fontSize: number;
  lineHeight?: number;
  lines: number;
}

/** Two lines of text, close enough together to fit into a bar. */
export const twoLineTitle = (fontSize: number): TitleStyle => ({
  fontSize,
  lineHeight: 1.1 * fontSize,
  lines: 2,
});

interface FittedTitleProps extends Pick<TextProps, 'role' | 'style'> {
  title: string;
  /** The looks to try, largest font first. */
  looks: readonly TitleStyle[];
}

/**
 * How far the container of a title extends beyond the bar, above and below. A title that is too long is recognised by
 * its height, and phones never measure a text higher than its container.
 */
export const TITLE_MEASURE_MARGIN = 40;

/** A title in a bar. It uses the first of `looks` in which the whole title fits. */
export function FittedTitle({ title, looks, role, style }: FittedTitleProps) {
  const [tried, setTried] = useState({ title, look: 0 });
  const look = tried.title === title ? tried.look : 0;
  const { fontSize, lineHeight, lines } = looks[look];
  const isLast = look === looks.length - 1;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const line = (lineHeight ?? 1.25 * fontSize) * Math.min(PixelRatio.getFontScale(), MAX_BAR_FONT_SCALE);
    if (nativeEvent.layout.height > (lines + 0.5) * line && !isLast) setTried({ title, look: look + 1 });
  };
  return (
    <Text
      role={role}
      maxFontSizeMultiplier={MAX_BAR_FONT_SCALE}
      // One line more than allowed, so that the measured height shows whether the title is too long.
      numberOfLines={isLast ? lines : lines + 1}
      onLayout={measure}
      style={[style, { fontSize, lineHeight }]}
    >
      {title}
    </Text>
  );
}
