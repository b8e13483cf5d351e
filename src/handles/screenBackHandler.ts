/** Custom back action of a screen, for example to ask whether to save, or to return what was entered. */
export interface ScreenBackHandler {
  isInFront(): boolean;
  goBack(): void;
}

const handlers = new Set<ScreenBackHandler>();

/** Registers a custom back action. Returns a function that unregisters it. */
export function addScreenBackHandler(handler: ScreenBackHandler): () => void {
  handlers.add(handler);
  return () => void handlers.delete(handler);
}

/** Runs the custom back action of the screen in front. Returns false if it has none. */
export function runScreenBackHandler(): boolean {
  const handler = [...handlers].findLast(({ isInFront }) => isInFront());
  handler?.goBack();
  return !!handler;
}
