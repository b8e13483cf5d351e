import { useLayoutEffect, useRef } from 'react';
import { getModalOpener } from './focusReturn.web';

/** The control that opened another screen and gets the focus back when that screen closes. */
let opener: HTMLElement | null = null;

/** When a screen closes, returns the focus to the control that opened it. */
export function useScreenFocus(isInFront: boolean): void {
  const ownOpener = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (!isInFront) return;
    opener = ownOpener.current;
    return () => {
      ownOpener.current = getModalOpener() ?? (document.activeElement as HTMLElement | null);
    };
  }, [isInFront]);
  // Runs on unmount, because the closing screen keeps the focus until then. A `blur` listener isn't reliable, because
  // not all browsers fire this event when a focused element is removed.
  useLayoutEffect(() => () => void setTimeout(restoreFocus), []);
}

function restoreFocus(): void {
  const isLost = !document.activeElement || document.activeElement === document.body;
  // Text fields are skipped, because focusing one would open a phone's keyboard.
  if (isLost && !opener?.matches('input, textarea')) opener?.focus({ preventScroll: true });
}
