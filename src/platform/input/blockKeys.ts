/**
 * Keeps the keyboard from pressing controls below the loading overlay, until the returned function is called. Only
 * browsers need it.
 */
export const blockKeys = (): (() => void) => () => {};
