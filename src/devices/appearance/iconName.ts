import type { appGlyphs, materialGlyphs } from '../../../assets/fonts/glyphs.mjs';

/** Names of the glyphs in the icon fonts. */
export type IconName = keyof typeof appGlyphs | keyof typeof materialGlyphs;
