import { navigation, type RouteKey } from '@/handles/navigation';

/** Opens a screen of the demo. These screens have no routes yet, and a router ignores unknown keys. */
export const openMeteringScreen = (
  key: 'newIOT' | 'powerMeter' | 'waterMeter' | 'gasMeter' | 'locator',
): void => navigation.open(key as RouteKey, {} as never);
