/** Does nothing, because only browsers have a keyboard focus that is lost when a screen closes. */
export function useScreenFocus(_isInFront: boolean): void {}
