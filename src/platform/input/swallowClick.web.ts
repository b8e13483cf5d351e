const CLICK_FOLLOWS_MS = 50;

/**
 * Suppresses the click that a browser fires at the end of a drag. Otherwise this click would press the control under
 * the finger.
 */
export function swallowClick(): void {
  const stop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', stop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', stop, { capture: true }), CLICK_FOLLOWS_MS);
}
