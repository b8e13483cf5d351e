const CONTROLS = 'button, input, textarea, [tabindex="0"]';

/**
 * Makes the view's earlier siblings inert, because they lie below the view. Then focuses the first control in the view,
 * unless the view already contains the focus.
 */
export function trapFocus(view: object | null): () => void {
  const covered: HTMLElement[] = [];
  let below = (view as HTMLElement | null)?.previousElementSibling;
  while (below) {
    if (below instanceof HTMLElement && !below.inert) covered.push(below);
    below = below.previousElementSibling;
  }
  for (const element of covered) element.inert = true;
  const top = view as HTMLElement | null;
  if (!top?.contains(document.activeElement)) top?.querySelector<HTMLElement>(CONTROLS)?.focus();
  return () => {
    for (const element of covered) element.inert = false;
  };
}
