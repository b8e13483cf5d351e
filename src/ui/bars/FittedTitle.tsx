import { useState } from 'react';
import { type LayoutChangeEvent, PixelRatio, Text, type TextProps } from 'react-native';
import { MAX_BAR_FONT_SCALE } from '../fonts';

interface TitleStyle {
  fontSize: number;
  lineHeight?: number;
  lines: number;
}

/** Returns the style of a title with two lines, which are close enough together to fit into a bar. */
export const getTwoLineTitleStyle = (fontSize: number): TitleStyle => ({
  fontSize,
  lineHeight: 1.1 * fontSize,
  lines: 2,
});

interface FittedTitleProps extends Pick<TextProps, 'role' | 'style'> {
  title: string;
  /** The text styles to try, largest font first. */
  titleStyles: readonly TitleStyle[];
}

/**
 * Distance by which a title's container extends beyond the bar, above and below. Phones never report a text as higher
 * than its container. Without the extra height, `FittedTitle` wouldn't notice that a title is too long.
 */
export const TITLE_MEASURE_MARGIN = 40;

/** A title in a bar. It uses the first of `titleStyles` in which the whole title fits. */
export function FittedTitle({ title, titleStyles, role, style }: FittedTitleProps) {
  const [tried, setTried] = useState({ title, styleIndex: 0 });
  const styleIndex = tried.title === title ? tried.styleIndex : 0;
  const { fontSize, lineHeight, lines } = titleStyles[styleIndex];
  const isLast = styleIndex === titleStyles.length - 1;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const scaledLineHeight =
      (lineHeight ?? 1.25 * fontSize) * Math.min(PixelRatio.getFontScale(), MAX_BAR_FONT_SCALE);
    // The height includes the room above the text for the marks of Vietnamese capitals.
    if (nativeEvent.layout.height > (lines + 0.75) * scaledLineHeight && !isLast)
      setTried({ title, styleIndex: styleIndex + 1 });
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
