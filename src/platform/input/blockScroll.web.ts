/**
 * Stops the browser from scrolling a view while `isBlocked` returns true. Call this before the touch begins, because a
 * browser ignores listeners that are added during a touch.
 */
export function blockScroll(view: object | null, isBlocked: () => boolean): () => void {
  const element = view as HTMLElement | null;
  const preventScroll = (event: TouchEvent) => {
    if (isBlocked() && event.cancelable) event.preventDefault();
  };
  element?.addEventListener('touchmove', preventScroll, { passive: false });
  return () => element?.removeEventListener('touchmove', preventScroll);
}
