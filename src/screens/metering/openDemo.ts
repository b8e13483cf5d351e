import { navigation, type RouteKey } from '@/handles/navigation';

/** The demo's screens have no routes yet, and a router stays where it is for a key that it doesn't know. */
export const openDemo = (key: 'newIOT' | 'powerMeter' | 'waterMeter' | 'gasMeter' | 'locator'): void =>
  navigation.open(key as RouteKey, {} as never);
