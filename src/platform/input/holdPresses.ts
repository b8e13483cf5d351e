let heldUntil = 0;

/** For a moment no press gets through, so that the second tap of a double tap doesn't act on what has just come. */
export function holdPresses(ms = 300): void {
  const hold = () => {
    heldUntil = Math.max(heldUntil, performance.now() + ms);
  };
  hold();
  // A busy phone shows late what has changed, and only from then on can anybody see it.
  setTimeout(hold);
}

/** Asked by the views around the screens whenever a touch begins. */
export const arePressesHeld = (): boolean => performance.now() < heldUntil;
