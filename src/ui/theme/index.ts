export { DISPLAY_SETTING, DISPLAY_TYPE_DEFAULT } from '@/store/displaySizes';
export { common } from './common';
export { fontSizeBase, setTypeDisplay } from './fontSizeBase';
export type { ThemePalette } from './palettes';
export { themeDefine } from './themeDefine';
