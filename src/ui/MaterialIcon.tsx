import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import type { ColorValue } from 'react-native';

interface MaterialIconProps {
  name?: string;
  size?: number;
  color?: ColorValue;
  style?: ComponentProps<typeof MaterialIcons>['style'];
}

type GlyphName = ComponentProps<typeof MaterialIcons>['name'];

/** A glyph of the standard material set; nothing for a name that the set doesn't know. */
export function MaterialIcon({ name, ...look }: MaterialIconProps) {
  if (!name || !(name in MaterialIcons.glyphMap)) return null;
  return <MaterialIcons name={name as GlyphName} aria-hidden {...look} />;
}
