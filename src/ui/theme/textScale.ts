import { fontScale } from '@/platform/views/fontScale';
import { DISPLAY_TYPE_DEFAULT } from '@/store/displaySizes';
import { common } from './common';

/** Font scale that results from the app's own setting and the system's. 1 is the normal size. */
export const textScale = (common().FONT_SIZE_BASE / DISPLAY_TYPE_DEFAULT.fontSizeBase) * fontScale;
