import { navigation, type RouteKey } from '@/handles/navigation';

/** Opens a screen of the metering demo. Does nothing yet, because the router has no routes for these screens. */
export const openMeteringScreen = (
  key: 'newIOT' | 'powerMeter' | 'waterMeter' | 'gasMeter' | 'locator',
): void => navigation.open(key as RouteKey, {} as never);
