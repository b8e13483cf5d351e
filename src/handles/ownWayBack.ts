/** How a screen closes that doesn't just go: it asks whether to save, or hands on what was entered. */
export interface OwnWayBack {
  isInFront(): boolean;
  leave(): void;
}

const ways = new Set<OwnWayBack>();

/** Returns what undoes this. */
export function addOwnWayBack(way: OwnWayBack): () => void {
  ways.add(way);
  return () => void ways.delete(way);
}

/** Whether the screen in front has a way of its own, which is then taken. */
export function takeOwnWayBack(): boolean {
  const way = [...ways].findLast(({ isInFront }) => isInFront());
  way?.leave();
  return !!way;
}
