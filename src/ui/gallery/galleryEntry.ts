import { registerRootComponent } from 'expo';
import { settings } from '@/platform/environment/settings';
import { setFont } from '@/platform/views/font';
import { chosen } from './chosen';

/**
 * Development page that shows the component kit: `npm run gallery`. The address chooses what is shown, for example
 * `?section=Bars&theme=light-theme&brand=vesk&font=Large`. Brand, font and store have to be there before the kit loads, since
 * its style sheets are made from them.
 */
settings.brand = chosen.brand;
setFont('Quicksand');
require('./galleryStore');
require('../theme').setTypeDisplay({ fontSizeType: chosen.fontSize, iconSizeType: 'Normal' });
registerRootComponent(require('./Gallery').Gallery);
