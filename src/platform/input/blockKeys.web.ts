const PRESSING_KEYS = ['Enter', ' '];

/** Blocks Enter and the space bar, except in a modal, which lies above the loading overlay. */
function blockKey(event: KeyboardEvent): void {
  if (!PRESSING_KEYS.includes(event.key)) return;
  if ((event.target as Element).closest('[aria-modal="true"]')) return;
  event.preventDefault();
  event.stopPropagation();
}

export function blockKeys(): () => void {
  window.addEventListener('keydown', blockKey, true);
  return () => window.removeEventListener('keydown', blockKey, true);
}
