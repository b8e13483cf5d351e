/** Values of the setting `theme`. All except the light theme use the dark palette. */
export const themeDefine = {
  DARK_THEME: 'dark-theme',
  LIGHT_THEME: 'light-theme',
  TRANSPARENT_THEME: 'transparent-theme',
} as const;
