import { registerRootComponent } from 'expo';
import { settings } from '@/platform/environment/settings';
import { setFont } from '@/platform/font';
import { chosen } from '@/ui/gallery/chosen';

/** Development page that shows the device tiles: `EXPO_PUBLIC_GALLERY=cards npm start`. Started like the kit's page. */
settings.brand = chosen.brand;
setFont('Quicksand');
require('./cardsStore');
registerRootComponent(require('./CardsPage').CardsPage);
