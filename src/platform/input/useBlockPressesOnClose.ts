import { useEffect } from 'react';
import { blockPresses } from './blockPresses';

/** Ignores presses for a moment after a view has closed, so that a second tap doesn't hit the view below it. */
export function useBlockPressesOnClose(isOpen = true): void {
  useEffect(() => (isOpen ? () => blockPresses() : undefined), [isOpen]);
}
