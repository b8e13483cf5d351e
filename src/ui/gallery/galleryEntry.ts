import { registerRootComponent } from 'expo';
import { settings } from '@/platform/environment/settings';
import { setFont } from '@/platform/views/font';
import { galleryOptions } from './galleryOptions';

/**
 * Development page that shows the UI components: `npm run gallery`. The query parameters select what it shows, for
 * example `?section=Bars&theme=light-theme&brand=vesk&font=Large`.
 * The components are loaded last, because their style sheets depend on the brand, the theme and the text size.
 */
settings.brand = galleryOptions.brand;
setFont('Quicksand');
require('./galleryStore');
require('../theme').setTypeDisplay({ fontSizeType: galleryOptions.fontSize, iconSizeType: 'Normal' });
registerRootComponent(require('./Gallery').Gallery);
