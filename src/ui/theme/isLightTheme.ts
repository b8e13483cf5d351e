import { getStore } from '@/store/storeHandle';
import { themeDefine } from './themeDefine';

/** Whether the user has chosen the light theme. False as long as there is no store. */
export const isLightTheme = (): boolean => getStore()?.getState().config.theme === themeDefine.LIGHT_THEME;
