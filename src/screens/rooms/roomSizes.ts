import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { windowSize } from '@/ui/screenSize';

/** Width of the list of rooms and of a room's screen. Tablets show them side by side. */
export const roomWidth = isTablet ? (windowSize.width - tabbarHeightContain) / 2 : windowSize.width;
/** The height of the picture over a room's content. */
export const headerHeight = (9 * roomWidth) / 16;
