import { brandConfig } from '@/platform/environment/brand';
import { isLightTheme } from './isLightTheme';
import {
  type ThemePalette,
  themeTavinDark,
  themeTavinLight,
  themeVeskDark,
  themeVeskLight,
} from './palettes';

/** The palette of the current brand and theme. Style sheets that read it while their module loads keep it until the app restarts. */
export const common = (): ThemePalette => paletteOf(isLightTheme());

export function paletteOf(isLight: boolean): ThemePalette {
  if (brandConfig.isVesk) return isLight ? themeVeskLight() : themeVeskDark();
  return isLight ? themeTavinLight() : themeTavinDark();
}
