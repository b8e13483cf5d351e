/** What the setting `theme` can hold. Every value but the light theme's gives the dark palette. */
export const themeDefine = {
  DARK_THEME: 'dark-theme',
  LIGHT_THEME: 'light-theme',
  TRANSPARENT_THEME: 'transparent-theme',
} as const;
