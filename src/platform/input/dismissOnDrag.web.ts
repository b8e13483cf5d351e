/**
 * A browser scrolls to the text field that gets the focus. With 'on-drag', that scrolling would take the focus away
 * again.
 */
export const dismissOnDrag = 'none' as const;
