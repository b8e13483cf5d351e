/** On phones a drag ends without a click. */
export function swallowClick(): void {}
