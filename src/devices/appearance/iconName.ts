import type { appGlyphs, materialGlyphs } from '../../../assets/fonts/glyphs.mjs';

/** What the icon font can draw. */
export type IconName = keyof typeof appGlyphs | keyof typeof materialGlyphs;
