import { PixelRatio } from 'react-native';
import { common } from './common';
import { DEFAULT_FONT_SIZE } from './fontSizeBase';

/** How many times as large as usual letters are, by the app's own setting and by the phone's. */
export const letterScale = (common().FONT_SIZE_BASE / DEFAULT_FONT_SIZE) * PixelRatio.getFontScale();
