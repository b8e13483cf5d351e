import { windowSize } from '@/ui/screenSize';

/** Height of the controls above and below the colour wheel. They must be visible in low browser windows, too. */
const CONTROLS_HEIGHT = 160;

/** Diameter of the circle around the colour wheel, and width of the controls above and below it. */
export const CIRCLE_SIZE = Math.min(400, windowSize.width - 40, windowSize.height - CONTROLS_HEIGHT);
