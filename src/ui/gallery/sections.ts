import type { ComponentType } from 'react';
import { BackgroundsSection, SignInSection } from './BackgroundSections';
import { BarsSection } from './BarsSection';
import { ControlsSection } from './ControlsSection';
import { IconsSection } from './IconsSection';
import { IntroSection } from './IntroSection';
import { LongTextsSection } from './LongTextsSection';
import { OptionsSection } from './OptionsSection';
import { OverlaysSection } from './OverlaysSection';
import { PagesSection } from './PagesSection';
import { PaletteSection } from './PaletteSection';
import { PanelsSection } from './PanelsSection';
import { PicturesSection } from './PicturesSection';
import { RowsSection } from './RowsSection';

/** The pages of the gallery, by name. Together they should show every component in all of its states. */
export const sections: Record<string, ComponentType> = {
  Controls: ControlsSection,
  Rows: RowsSection,
  Overlays: OverlaysSection,
  Options: OptionsSection,
  Pages: PagesSection,
  Panels: PanelsSection,
  'Long texts': LongTextsSection,
  Intro: IntroSection,
  Bars: BarsSection,
  Backgrounds: BackgroundsSection,
  'Sign-in': SignInSection,
  Icons: IconsSection,
  Pictures: PicturesSection,
  Palette: PaletteSection,
};
