/** Custom back action of a screen that doesn't simply close: it asks whether to save, or returns what was entered. */
export interface ScreenBackHandler {
  isInFront(): boolean;
  leave(): void;
}

const ways = new Set<ScreenBackHandler>();

/** Registers a custom back action. Returns a function that unregisters it. */
export function addScreenBackHandler(way: ScreenBackHandler): () => void {
  ways.add(way);
  return () => void ways.delete(way);
}

/** Runs the custom back action of the screen in front. Returns false if it has none. */
export function runScreenBackHandler(): boolean {
  const way = [...ways].findLast(({ isInFront }) => isInFront());
  way?.leave();
  return !!way;
}
