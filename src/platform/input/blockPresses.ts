let blockedUntil = 0;

/** Ignores presses for a moment, so that the second tap of a double tap doesn't hit a view that has just appeared. */
export function blockPresses(ms = 300): void {
  const extendBlock = () => {
    blockedUntil = Math.max(blockedUntil, performance.now() + ms);
  };
  extendBlock();
  // The new view only appears once JavaScript has finished its current work, so `ms` is counted again from then on.
  setTimeout(extendBlock);
}

/** Whether presses are being ignored. Views that handle touches check this before they react. */
export const arePressesBlocked = (): boolean => performance.now() < blockedUntil;
