/**
 * Stops a browser from scrolling a view while `isHeld` returns true, for example during a drag. Phones use
 * `scrollEnabled`.
 */
export const blockScroll = (_view: object | null, _isHeld: () => boolean) => (): void => {};
