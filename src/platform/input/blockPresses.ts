let heldUntil = 0;

/** Ignores presses for a moment, so that the second tap of a double tap doesn't hit a view that has just appeared. */
export function blockPresses(ms = 300): void {
  const hold = () => {
    heldUntil = Math.max(heldUntil, performance.now() + ms);
  };
  hold();
  // Restarts the time once JavaScript has finished its current work, because a busy phone shows the new view only then.
  setTimeout(hold);
}

/** Whether presses are being ignored. The views around the screens check this whenever a touch begins. */
export const arePressesBlocked = (): boolean => performance.now() < heldUntil;
