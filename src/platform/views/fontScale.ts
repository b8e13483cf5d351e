import { PixelRatio } from 'react-native';

/** Android's largest font scale. iPhones offer nearly twice as much, for which the app has no room. */
export const MAX_FONT_SCALE = 2;

/** The system's font scale, as far as the app's texts follow it. */
export const fontScale = Math.min(PixelRatio.getFontScale(), MAX_FONT_SCALE);
