import { type Ref, useSyncExternalStore } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { iconFont } from './iconFont';

export interface IconProps {
  name?: string;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
  ref?: Ref<Text>;
}

interface GlyphProps extends IconProps {
  codes: ReadonlyMap<string, number>;
}

/** One glyph of the icon font; blank for a name that the table lacks. */
export function Glyph({ codes, name = '', size = 24, color, style, ...rest }: GlyphProps) {
  const isReady = useSyncExternalStore(iconFont.subscribe, iconFont.isReady);
  const code = codes.get(name);
  if (__DEV__ && name && !code) {
    console.warn(`The icon font has no "${name}": see assets/fonts/glyphs.mjs`);
  }
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      selectable={false}
      {...rest}
      style={[{ fontSize: size, color }, style, styles.glyph]}
    >
      {code && isReady ? String.fromCodePoint(code) : ' '}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: { fontFamily: iconFont.family, fontWeight: 'normal', fontStyle: 'normal' },
});
