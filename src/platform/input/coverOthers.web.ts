/** What lies below a view are the elements before it beside it. */
export function coverOthers(view: object | null): () => void {
  const covered: HTMLElement[] = [];
  let below = (view as HTMLElement | null)?.previousElementSibling;
  while (below) {
    if (below instanceof HTMLElement && !below.inert) covered.push(below);
    below = below.previousElementSibling;
  }
  for (const element of covered) element.inert = true;
  return () => {
    for (const element of covered) element.inert = false;
  };
}
