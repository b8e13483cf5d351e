import { device } from '@/platform/device';
import { common } from '../theme';

/**
 * Colour of a text field's cursor and selection. Undefined on Android, which would fill the selection with the full
 * colour, so that white text in it is invisible.
 */
export const selectionColor = device.os === 'ios' ? common().INPUT_SELECTION_COLOR : undefined;
