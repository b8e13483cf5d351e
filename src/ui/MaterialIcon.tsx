import { memo } from 'react';
import { icons } from '@/devices/appearance/iconSelection.json';
import { Glyph, type IconProps } from './icons/Glyph';
import materialGlyphs from './icons/materialGlyphs.json';

const codes = new Map([
  ...icons.map(({ properties }) => [properties.name, properties.code] as const),
  ...Object.entries(materialGlyphs),
]);

/**
 * A glyph under its name in the standard material set. The icon font holds those that the app uses; a new one is
 * added in `assets/fonts/glyphs.mjs`.
 */
export const MaterialIcon = memo((props: IconProps) => <Glyph codes={codes} {...props} />);
