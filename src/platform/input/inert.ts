/**
 * Keeps a browser's keyboard focus out of a hidden view. Does nothing on phones, because their screen readers skip
 * views outside the screen.
 */
export function setInert(_view: object | null, _isInert: boolean): void {}
