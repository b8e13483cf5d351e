import type { ComponentType } from 'react';
import { BackgroundsSection, SignInSection } from './BackgroundSections';
import { BarsSection } from './BarsSection';
import { IconsSection } from './IconsSection';
import { PaletteSection } from './PaletteSection';
import { PicturesSection } from './PicturesSection';

/** One page each. Show every component in every state that it can take. */
export const sections: Record<string, ComponentType> = {
  Bars: BarsSection,
  Backgrounds: BackgroundsSection,
  'Sign-in': SignInSection,
  Icons: IconsSection,
  Pictures: PicturesSection,
  Palette: PaletteSection,
};
