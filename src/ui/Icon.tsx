import { memo, type Ref, useSyncExternalStore } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { icons } from '@/devices/appearance/iconSelection.json';
import { iconFont } from './icons/iconFont';
import materialGlyphs from './icons/materialGlyphs.json';

const codes = new Map([
  ...icons.map(({ properties }) => [properties.name, properties.code] as const),
  ...Object.entries(materialGlyphs),
]);

interface IconProps {
  name?: string;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
  ref?: Ref<Text>;
}

/** An icon from the app's own icon font. New icons are added in `assets/fonts/glyphs.mjs`. */
export const Icon = memo(function Icon({ name, size = 24, color, style, ...rest }: IconProps) {
  const isReady = useSyncExternalStore(iconFont.subscribe, iconFont.isReady);
  const code = name && codes.get(name);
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
});

const styles = StyleSheet.create({
  glyph: { fontFamily: iconFont.family, fontWeight: 'normal', fontStyle: 'normal' },
});
