/** Only browsers have a focus that a screen could lose. */
export function useScreenFocus(_isInFront: boolean): void {}
