import { navigation, type RouteParams } from '@/handles/navigation';

/** Opens what a row of the settings leads to. */
export const openSetting = (key: string, params?: RouteParams): void => navigation.open(key, params);
