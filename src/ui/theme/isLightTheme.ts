import { getStore } from '@/store/storeHandle';
import { themeDefine } from './themeDefine';

/** False as well while there is no store yet. */
export function isLightTheme(): boolean {
  const config = getStore()?.getState().config as { theme?: string } | undefined;
  return config?.theme === themeDefine.LIGHT_THEME;
}
