/** A browser drops the click when something has come between the pointer and what it pressed: this waits for its end. */
export function afterPress(act: () => void): void {
  const isPressed = document.querySelector(':active') !== null;
  // The click comes right after.
  if (isPressed) window.addEventListener('pointerup', () => setTimeout(act), { capture: true, once: true });
  else act();
}
