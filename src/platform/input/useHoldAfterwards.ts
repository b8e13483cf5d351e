import { useEffect } from 'react';
import { holdPresses } from './holdPresses';

/** Ignores presses for a moment after a modal has closed, so that a second tap doesn't hit the view below it. */
export function useHoldAfterwards(isOpen = true): void {
  useEffect(() => (isOpen ? () => holdPresses() : undefined), [isOpen]);
}
