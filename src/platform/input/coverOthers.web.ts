const CONTROLS = 'button, input, textarea, [tabindex="0"]';

/** What lies below a view are the elements before it beside it. The focus goes to its own first control. */
export function coverOthers(view: object | null): () => void {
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
