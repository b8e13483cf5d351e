import { useEffect } from 'react';
import { holdPresses } from './holdPresses';

/** Once a window has closed, a second tap doesn't act on what lay below it. */
export function useHoldAfterwards(isOpen = true): void {
  useEffect(() => (isOpen ? () => holdPresses() : undefined), [isOpen]);
}
