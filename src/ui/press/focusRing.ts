/** For what fills a frame that clips it: a browser draws the ring around the focused element, where it would be cut off. */
export const focusRingInside = { outlineOffset: -3 };
