/**
 * Calls `act` once the current press has ended. A browser drops the click if the pressed element is covered before
 * that.
 */
export function afterPress(act: () => void): void {
  const isPressed = document.querySelector(':active') !== null;
  // The click event fires right after `pointerup`.
  if (isPressed) window.addEventListener('pointerup', () => setTimeout(act), { capture: true, once: true });
  else act();
}
