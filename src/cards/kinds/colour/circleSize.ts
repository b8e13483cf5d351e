import { windowSize } from '@/ui/screenSize';

/** The size of the circle around the colour wheel, and the width of what stands over and under it. */
export const CIRCLE_SIZE = Math.min(400, windowSize.width - 40);
