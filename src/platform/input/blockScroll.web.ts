/** Call this before the touch begins: a browser ignores listeners that are added during a touch. */
export function blockScroll(view: object | null, isHeld: () => boolean): () => void {
  const element = view as HTMLElement | null;
  const hold = (event: TouchEvent) => {
    if (isHeld() && event.cancelable) event.preventDefault();
  };
  element?.addEventListener('touchmove', hold, { passive: false });
  return () => element?.removeEventListener('touchmove', hold);
}
