import { device } from '@/platform/device';

/** For what fills a frame that clips it: a browser draws the ring around the focused element, where it would be cut off. */
export const focusRingInside = { outlineOffset: -3 };

/** For a frame with more in it than it shows: a browser would scroll it to what takes the focus beyond its edge. */
export const steadyFrame = {
  overflow: device.platform === 'web' ? ('clip' as 'hidden') : 'hidden',
} as const;
