/** Does nothing, because only browsers have a keyboard focus that is lost when a modal closes. */
export function useFocusReturn(): void {}
