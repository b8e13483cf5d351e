import { navigation } from '@/handles/navigation';

/** Opens what a row of the settings leads to. */
export const openSetting = navigation.open;
