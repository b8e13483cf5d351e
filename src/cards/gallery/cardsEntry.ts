import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { settings } from '@/platform/environment/settings';
import { setFont } from '@/platform/views/font';
import { galleryOptions } from '@/ui/gallery/galleryOptions';

/**
 * Development page with the device tiles: `EXPO_PUBLIC_GALLERY=cards npm start`. The URL can select other content:
 * - `?section=LIGHT,Brightness`: the state editor for a device of the type `LIGHT` with the main trait `Brightness`
 * - `?section=legacy`: the cards that no screen uses
 * - `?section=styles`: the style props that no screen uses
 */

// The cards are loaded last, because their style sheets depend on the brand and on the theme in the store.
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
