import type { TextStyle } from 'react-native';
import { device } from '@/platform/device';

/**
 * Typed text. A browser needs to be told what to show until the font has loaded, and not to frame the focused
 * field: the cursor and the field's own fill show the focus.
 */
export const typedText =
  device.platform === 'web'
    ? ({ fontFamily: 'Quicksand, sans-serif', outlineStyle: 'none' } as object as TextStyle)
    : { fontFamily: 'Quicksand' };

/** Android leaves room below a line of text, so a centred one has to be lifted. */
export const liftOnAndroid = (distance: number) => (device.platform === 'android' ? distance : 0);

/** How far letters in bars grow. Bars keep their height, whatever the phone's settings say. */
export const MOST_ENLARGED = 1.3;
