import { useEffect, useRef } from 'react';
import { LONG_PRESS_MS } from '../tile/ContainerDevice';

/** Time that people need to notice a change. */
const REACTION_MS = 300;

/**
 * Returns a function that checks whether a tile has become active or inactive during the current tap or just before.
 * `isActive` is undefined while the tile shows no state. `touchedAt` is the time at which a finger last landed on the
 * tile.
 */
export function useUnnoticedChange(isActive: boolean | undefined) {
  const shown = useRef({ isActive, changedAt: Number.NEGATIVE_INFINITY });
  useEffect(() => {
    const { current } = shown;
    if (isActive !== undefined && current.isActive === !isActive) current.changedAt = performance.now();
    current.isActive = isActive;
  }, [isActive]);
  return (touchedAt: number) => {
    const now = performance.now();
    // Presses by a mouse or a screen reader begin without a touch, so the last one may be long ago.
    const pressedAt = now - touchedAt < LONG_PRESS_MS ? touchedAt : now;
    return pressedAt - shown.current.changedAt < REACTION_MS;
  };
}
