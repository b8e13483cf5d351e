import { useEffect, useRef } from 'react';

/** Time that people need to notice a change. */
const REACTION_MS = 300;

/**
 * Returns a function that tells whether a tile has just become active or inactive without a tap on it. `isActive` is
 * undefined while the tile shows no state.
 */
export function useUnnoticedChange(isActive: boolean | undefined, isSpinning: boolean) {
  const shown = useRef({ isActive, isSpinning, changedAt: Number.NEGATIVE_INFINITY });
  useEffect(() => {
    const { current } = shown;
    const hasChanged = isActive !== undefined && current.isActive === !isActive;
    // While the spinner is visible, the tile waits for the effect of its own tap.
    if (hasChanged && !current.isSpinning) current.changedAt = performance.now();
    Object.assign(current, { isActive, isSpinning });
  }, [isActive, isSpinning]);
  return () => performance.now() - shown.current.changedAt < REACTION_MS;
}
