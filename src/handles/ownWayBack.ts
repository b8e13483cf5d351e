/** Custom back action of a screen that doesn't simply close: it asks whether to save, or returns what was entered. */
export interface OwnWayBack {
  isInFront(): boolean;
  leave(): void;
}

const ways = new Set<OwnWayBack>();

/** Registers a custom back action. Returns a function that unregisters it. */
export function addOwnWayBack(way: OwnWayBack): () => void {
  ways.add(way);
  return () => void ways.delete(way);
}

/** Runs the custom back action of the screen in front. Returns false if it has none. */
export function takeOwnWayBack(): boolean {
  const way = [...ways].findLast(({ isInFront }) => isInFront());
  way?.leave();
  return !!way;
}
