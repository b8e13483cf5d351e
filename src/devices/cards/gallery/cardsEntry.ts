import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { settings } from '@/platform/environment/settings';
import { setFont } from '@/platform/font';
import { chosen } from '@/ui/gallery/chosen';

/**
 * Development page that shows the device tiles: `EXPO_PUBLIC_GALLERY=cards npm start`. With an address like
 * `?section=LIGHT,Brightness` it shows the editor of such a device. Started like the kit's page.
 */
settings.brand = chosen.brand;
setFont('Quicksand');
require('./cardsStore');
registerRootComponent(
  chosen.section
    ? () => createElement(require('./EditorPage').EditorPage, { kind: chosen.section })
    : require('./CardsPage').CardsPage,
);
