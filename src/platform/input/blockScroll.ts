/**
 * Stops a browser from scrolling a view while `isBlocked` returns true, for example during a drag. Does nothing on
 * phones, where `scrollEnabled` is used instead.
 */
export const blockScroll = (_view: object | null, _isBlocked: () => boolean) => (): void => {};
