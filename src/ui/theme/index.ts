export { DISPLAY_SETTING, DISPLAY_TYPE_DEFAULT } from '@/store/displaySizes';
export { common } from './common';
export { fontSizeBase, setTypeDisplay } from './fontSizeBase';
export { imgs } from './imgs';
export { getPictureSource, type Picture } from './pictureSource';
export { themeDefine } from './themeDefine';
