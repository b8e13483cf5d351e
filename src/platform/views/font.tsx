import type { ComponentProps } from 'react';
import type * as ReactNative from 'react-native';
import { MAX_FONT_SCALE } from './fontScale';

const reactNative: typeof ReactNative = require('react-native');
const { PixelRatio, StyleSheet, Text: SystemText, TextInput: SystemTextInput } = reactNative;

type TextStyleProp = ComponentProps<typeof SystemText>['style'];

let font = {};

const Text = ({ style, ...props }: ComponentProps<typeof SystemText>) => (
  <SystemText
    maxFontSizeMultiplier={MAX_FONT_SCALE}
    {...props}
    style={[font, style, getRoomForMarks(style)]}
  />
);

const TextInput = (props: ComponentProps<typeof SystemTextInput>) => (
  <SystemTextInput maxFontSizeMultiplier={MAX_FONT_SCALE} {...props} />
);

/**
 * Room above the first line, in multiples of the font size. The highest marks rise above it by 0.18, and the system's
 * font scale can double that.
 */
const MARKS_HEIGHT = 0.35;
const DEFAULT_FONT_SIZE = 14;
/** Android rounds paddings down to whole pixels. Without this surplus, 13 pixels can become 12.99999 and then 12. */
const ROUNDING_SURPLUS = 2e-6;

/**
 * Enlarges a text's box upwards without moving the text. Otherwise phones cut off the marks of Vietnamese capitals such
 * as "Ổ" and "Ắ", because these rise above the first line, and phones draw nothing outside of the box.
 */
function getRoomForMarks(style: TextStyleProp) {
  const {
    fontFamily,
    fontSize = DEFAULT_FONT_SIZE,
    height,
    backgroundColor,
    ...box
  } = StyleSheet.flatten(style) ?? {};
  if (fontFamily || height !== undefined || backgroundColor) return undefined;
  const { padding = 0, paddingVertical = padding, paddingTop = paddingVertical } = box;
  const { margin = 0, marginVertical = margin, marginTop = marginVertical } = box;
  if (typeof paddingTop !== 'number' || typeof marginTop !== 'number') return undefined;
  // Without rounding, the text could move by a pixel.
  const room = PixelRatio.roundToNearestPixel(MARKS_HEIGHT * fontSize) + ROUNDING_SURPLUS;
  return { paddingTop: paddingTop + room, marginTop: marginTop - room };
}

/**
 * Gives every text of the app this font, unless its style names another one. React Native has no setting for that, nor
 * for the largest font scale, so its `Text` and `TextInput` are replaced. The font's weights are part of the installed
 * app (see `app.config.ts`).
 */
export function setFont(fontFamily: string): void {
  font = { fontFamily };
  replace(reactNative, 'Text', Text);
  replace(reactNative.Animated, 'Text', reactNative.Animated.createAnimatedComponent(Text));
  replace(reactNative, 'TextInput', Object.assign(TextInput, SystemTextInput));
}

const replace = (owner: object, name: string, value: unknown) =>
  Object.defineProperty(owner, name, { configurable: true, enumerable: true, value });
