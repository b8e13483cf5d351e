import { getStore } from '@/store/storeHandle';
import { themeDefine } from './themeDefine';

/** False as well while there is no store yet. */
export const isLightTheme = (): boolean => getStore()?.getState().config.theme === themeDefine.LIGHT_THEME;
