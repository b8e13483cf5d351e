import type { ComponentProps } from 'react';
import type * as ReactNative from 'react-native';

const reactNative: typeof ReactNative = require('react-native');
const { Text: SystemText } = reactNative;

let font = {};

const Text = ({ style, ...props }: ComponentProps<typeof SystemText>) => (
  <SystemText {...props} style={[font, style]} />
);

/**
 * Gives every text of the app this font, unless its style names another one. React Native has no setting for
 * that, so its `Text` is replaced. The font's weights are part of the installed app (see `app.config.ts`).
 */
export function setFont(fontFamily: string): void {
  font = { fontFamily };
  replaceText(reactNative, Text);
  replaceText(reactNative.Animated, reactNative.Animated.createAnimatedComponent(Text));
}

const replaceText = (owner: object, value: unknown) =>
  Object.defineProperty(owner, 'Text', { configurable: true, enumerable: true, value });
