/** Only browsers have a focus that a closing window could lose. */
export function useFocusReturn(): void {}
