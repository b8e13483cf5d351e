const CLICK_FOLLOWS_MS = 50;

/** A browser sends a click when a drag ends: keeps it from pressing what the finger happens to be on. */
export function swallowClick(): void {
  const stop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', stop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', stop, { capture: true }), CLICK_FOLLOWS_MS);
}
