/*
 * Derives the header's height from the room's width at 16:9, so 400 gives 225.
 */
import { roomWidth } from '../roomWidth';

export const headerHeight = (9 * roomWidth) / 16;
