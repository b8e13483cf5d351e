/** Keeps a browser's focus out of a view that nobody sees. Phones don't look for controls beyond the screen. */
export function setInert(_view: object | null, _isInert: boolean): void {}
