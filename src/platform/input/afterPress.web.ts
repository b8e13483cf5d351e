/**
 * Calls `callback` once the current press has ended. Otherwise `callback` could cover the pressed element, and the
 * browser would drop the click.
 */
export function afterPress(callback: () => void): void {
  const isPressed = document.querySelector(':active') !== null;
  // The click event fires right after `pointerup`, so `setTimeout` delays `callback` until after the click.
  if (isPressed)
    window.addEventListener('pointerup', () => setTimeout(callback), { capture: true, once: true });
  else callback();
}
