import { brandConfig } from '@/platform/environment/brand';
import { isLightTheme } from './isLightTheme';
import {
  type ThemePalette,
  themeTavinDark,
  themeTavinLight,
  themeVeskDark,
  themeVeskLight,
} from './palettes';

/**
 * Returns the palette of the current brand and theme. Style sheets read it once, when their module loads, so a new
 * theme needs a restart of the app.
 */
export const common = (): ThemePalette => getPalette(isLightTheme());

export function getPalette(isLight: boolean): ThemePalette {
  if (brandConfig.isVesk) return isLight ? themeVeskLight() : themeVeskDark();
  return isLight ? themeTavinLight() : themeTavinDark();
}
