const PRESSING_KEYS = ['Enter', ' '];

/**
 * Blocks Enter and the space bar, except in a modal, which lies above the loading overlay. Spaces can still be typed into
 * a text field.
 */
function blockKey(event: KeyboardEvent): void {
  if (!PRESSING_KEYS.includes(event.key)) return;
  const target = event.target as Element;
  if (target.closest('[aria-modal="true"]')) return;
  if (event.key === ' ' && target.matches('input, textarea')) return;
  event.preventDefault();
  event.stopPropagation();
}

export function blockKeys(): () => void {
  window.addEventListener('keydown', blockKey, true);
  return () => window.removeEventListener('keydown', blockKey, true);
}
