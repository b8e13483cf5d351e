import type { TextStyle } from 'react-native';
import { device } from '@/platform/device';

/**
 * Text style of input fields. In browsers it also sets a fallback for the time until the font has loaded, and removes
 * the outline of the focused field, because the cursor and the field's fill already show the focus.
 */
export const inputTextStyle =
  device.platform === 'web'
    ? ({ fontFamily: 'Quicksand, sans-serif', outlineStyle: 'none' } as object as TextStyle)
    : { fontFamily: 'Quicksand' };

/** Bottom margin that centres text on Android, where it sits too low. 0 elsewhere. */
export const getAndroidTextOffset = (distance: number) => (device.platform === 'android' ? distance : 0);

/**
 * Largest font scale of texts in bars. A bar has a fixed height, so its texts can't follow the system's font size any
 * further.
 */
export const MAX_BAR_FONT_SCALE = 1.3;
