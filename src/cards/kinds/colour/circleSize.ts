import { windowSize } from '@/ui/screenSize';

/** Diameter of the circle around the colour wheel, and width of the controls above and below it. */
export const CIRCLE_SIZE = Math.min(400, windowSize.width - 40);
