import { registerRootComponent } from 'expo';
import { settings } from '@/platform/environment/settings';
import { setFont } from '@/platform/views/font';
import { galleryOptions } from '@/ui/gallery/galleryOptions';

/**
 * Development page for the screens of the metering demo, which have no routes. Start it with
 * `EXPO_PUBLIC_GALLERY=metering npm start`, and choose a screen with an address like `?section=PersonLocator`.
 */
settings.brand = galleryOptions.brand;
setFont('Quicksand');
require('@/ui/gallery/galleryStore');
registerRootComponent(require('./MeteringPage').MeteringPage);
