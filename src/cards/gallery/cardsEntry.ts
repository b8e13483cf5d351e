import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { settings } from '@/platform/environment/settings';
import { setFont } from '@/platform/views/font';
import { chosen } from '@/ui/gallery/chosen';

/**
 * Development page that shows the device tiles: `EXPO_PUBLIC_GALLERY=cards npm start`. With an address like
 * `?section=LIGHT,Brightness` it shows the editor of such a device, with `?section=legacy` the cards that no screen
 * shows, and with `?section=looks` all that can look otherwise than it does anywhere. Started like the kit's page.
 */
settings.brand = chosen.brand;
setFont('Quicksand');
require('./cardsStore');
const openPage = () => {
  if (!chosen.section) return require('./CardsPage').CardsPage;
  if (chosen.section === 'legacy') return require('./LegacyPage').LegacyPage;
  if (chosen.section === 'looks') return require('./LooksPage').LooksPage;
  return () => createElement(require('./EditorPage').EditorPage, { kind: chosen.section });
};
registerRootComponent(openPage());
