/** A browser has no such button: its own "back" goes through the page's history. */
export function onHardwareBack(_handler: () => boolean): () => void {
  return () => {};
}
