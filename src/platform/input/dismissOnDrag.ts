/** For lists: the keyboard goes when a finger drags them. */
export const dismissOnDrag = 'on-drag' as const;
