import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { settings } from '@/platform/environment/settings';
import { setFont } from '@/platform/views/font';
import { galleryOptions } from '@/ui/gallery/galleryOptions';

/**
 * Development page with the device tiles: `EXPO_PUBLIC_GALLERY=cards npm start`. The address selects other content:
 * `?section=LIGHT,Brightness` shows the state editor for such a device, `?section=legacy` the cards that no screen
 * uses, and `?section=styles` the style props that no screen uses. Brand, font and store have to be set before the
 * cards load, because their style sheets depend on them.
 */
settings.brand = galleryOptions.brand;
setFont('Quicksand');
require('./cardsStore');
const loadPage = () => {
  if (!galleryOptions.section) return require('./CardsPage').CardsPage;
  if (galleryOptions.section === 'legacy') return require('./LegacyPage').LegacyPage;
  if (galleryOptions.section === 'styles') return require('./StylePropsPage').StylePropsPage;
  return () => createElement(require('./EditorPage').EditorPage, { kind: galleryOptions.section });
};
registerRootComponent(loadPage());
