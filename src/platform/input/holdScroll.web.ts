/** Has to listen from the beginning: a browser asks only those that were there when the finger landed. */
export function holdScroll(view: object | null, isHeld: () => boolean): () => void {
  const element = view as HTMLElement | null;
  const hold = (event: TouchEvent) => {
    if (isHeld() && event.cancelable) event.preventDefault();
  };
  element?.addEventListener('touchmove', hold, { passive: false });
  return () => element?.removeEventListener('touchmove', hold);
}
