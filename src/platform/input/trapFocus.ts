/**
 * Does nothing on phones. In browsers, moves the keyboard focus into a view and makes the views below it inert, until
 * the returned function is called.
 */
export const trapFocus =
  (_view: object | null): (() => void) =>
  () => {};
