/** A browser also scrolls by itself to the field that gets the focus, which would lose it at once. */
export const dismissOnDrag = 'none' as const;
