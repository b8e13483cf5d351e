/** Keeps a browser from scrolling what a finger drags. A phone's list is told by its own property. */
export const holdScroll = (_view: object | null, _isHeld: () => boolean) => (): void => {};
