/** `keyboardDismissMode` for lists: dragging the list closes the keyboard. */
export const dismissOnDrag = 'on-drag' as const;
