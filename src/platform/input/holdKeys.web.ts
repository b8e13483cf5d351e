const PRESSING_KEYS = ['Enter', ' '];

/** A window in front of the veil keeps its keys. */
function hold(event: KeyboardEvent): void {
  if (!PRESSING_KEYS.includes(event.key)) return;
  if ((event.target as Element).closest('[aria-modal="true"]')) return;
  event.preventDefault();
  event.stopPropagation();
}

export function holdKeys(): () => void {
  window.addEventListener('keydown', hold, true);
  return () => window.removeEventListener('keydown', hold, true);
}
