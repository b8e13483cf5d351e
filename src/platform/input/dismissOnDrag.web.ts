/**
 * In browsers, 'on-drag' takes the focus from a text field whenever the list scrolls. Browsers scroll to a field that
 * gets the focus, so the field would lose the focus at once.
 */
export const dismissOnDrag = 'none' as const;
