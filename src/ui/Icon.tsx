import { memo } from 'react';
import { icons } from '@/devices/appearance/iconSelection.json';
import { Glyph, type IconProps } from './icons/Glyph';

const codes = new Map(icons.map(({ properties }) => [properties.name, properties.code]));

/** A glyph of the app's own icon font, by its name. */
export const Icon = memo((props: IconProps) => <Glyph codes={codes} {...props} />);
