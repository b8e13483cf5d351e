import { memo } from 'react';
import { Glyph, type IconProps } from './icons/Glyph';
import { icons } from './icons/iconSelection.json';

const codes = new Map(icons.map(({ properties }) => [properties.name, properties.code]));

/** A glyph of the app's own icon font, by its name. */
export const Icon = memo((props: IconProps) => <Glyph codes={codes} {...props} />);
