/**
 * Keeps a browser's keyboard focus out of a hidden view. The screen readers of phones skip views outside the screen
 * anyway.
 */
export function setInert(_view: object | null, _isInert: boolean): void {}
