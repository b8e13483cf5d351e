import { useState } from 'react';
import { type LayoutChangeEvent, PixelRatio, Text, type TextProps } from 'react-native';
import { MOST_ENLARGED } from '../fonts';

interface TitleLook {
  fontSize: number;
  lineHeight?: number;
  lines: number;
}

/** As close together as a bar needs them. */
export const inTwoLines = (fontSize: number): TitleLook => ({
  fontSize,
  lineHeight: 1.1 * fontSize,
  lines: 2,
});

interface FittedTitleProps extends Pick<TextProps, 'role' | 'style'> {
  title: string;
  /** The largest letters first. */
  looks: readonly TitleLook[];
}

/**
 * On phones a text is never higher than the room that its parent offers, and a title tells by its height that it is too
 * long. So what holds one reaches that far beyond the bar, above and below.
 */
export const ROOM_TO_MEASURE = 40;

/** A title in a bar. It takes the first look in which it can be read whole. */
export function FittedTitle({ title, looks, role, style }: FittedTitleProps) {
  const [tried, setTried] = useState({ title, look: 0 });
  const look = tried.title === title ? tried.look : 0;
  const { fontSize, lineHeight, lines } = looks[look];
  const isLast = look === looks.length - 1;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const line = (lineHeight ?? 1.25 * fontSize) * Math.min(PixelRatio.getFontScale(), MOST_ENLARGED);
    if (nativeEvent.layout.height > (lines + 0.5) * line && !isLast) setTried({ title, look: look + 1 });
  };
  return (
    <Text
      role={role}
      maxFontSizeMultiplier={MOST_ENLARGED}
      // One line more than it may take shows that it needs them.
      numberOfLines={isLast ? lines : lines + 1}
      onLayout={measure}
      style={[style, { fontSize, lineHeight }]}
    >
      {title}
    </Text>
  );
}
