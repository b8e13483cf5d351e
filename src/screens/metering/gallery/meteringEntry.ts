import { registerRootComponent } from 'expo';
import { settings } from '@/platform/environment/settings';
import { setFont } from '@/platform/views/font';
import { chosen } from '@/ui/gallery/chosen';

/**
 * Development page that shows the screens of the metering demo, which no route leads to:
 * `EXPO_PUBLIC_GALLERY=metering npm start`, with an address like `?section=PersonLocator`. Started like the kit's page.
 */
settings.brand = chosen.brand;
setFont('Quicksand');
require('@/ui/gallery/galleryStore');
registerRootComponent(require('./MeteringPage').MeteringPage);
