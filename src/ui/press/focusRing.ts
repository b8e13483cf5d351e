import { device } from '@/platform/device';

/**
 * Draws a browser's focus ring inside the element. For elements that fill a clipping parent, which would cut off the
 * ring.
 */
export const insetFocusRing = { outlineOffset: -3 };

/**
 * Cuts off the content beyond a view's edge. Browsers need 'clip', because with 'hidden' they would scroll the view
 * when that content gets the focus.
 */
export const clippedFrame = {
  overflow: device.platform === 'web' ? ('clip' as 'hidden') : 'hidden',
} as const;
