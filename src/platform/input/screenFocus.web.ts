import { useLayoutEffect, useRef } from 'react';
import { modalOpener } from './focusReturn.web';

/** The control in the front screen from which the user last opened another screen. */
let opener: HTMLElement | null = null;

/** When the user returns to a screen, focuses the control from which they had opened the other one. */
export function useScreenFocus(isInFront: boolean): void {
  const ownOpener = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (!isInFront) return;
    opener = ownOpener.current;
    return () => {
      ownOpener.current = modalOpener() ?? (document.activeElement as HTMLElement | null);
    };
  }, [isInFront]);
  // Runs on unmount, because the closing screen keeps the focus until then. Not all browsers fire an event when a
  // focused element is removed.
  useLayoutEffect(() => () => void setTimeout(takeBack), []);
}

function takeBack(): void {
  const isLost = !document.activeElement || document.activeElement === document.body;
  // Focusing a text field would open the keyboard of a phone.
  if (isLost && !opener?.matches('input, textarea')) opener?.focus({ preventScroll: true });
}
