import { useLayoutEffect, useRef } from 'react';
import { windowOpener } from './focusReturn.web';

/** What led away from the screen that is in front again. */
let opener: HTMLElement | null = null;

/** Whoever comes back to a screen by keyboard goes on from the control that led away from it. */
export function useScreenFocus(isInFront: boolean): void {
  const ownOpener = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (!isInFront) return;
    opener = ownOpener.current;
    return () => {
      ownOpener.current = windowOpener() ?? (document.activeElement as HTMLElement | null);
    };
  }, [isInFront]);
  // The screen that is leaving holds the focus until it has gone. Not all browsers tell of its loss by an event.
  useLayoutEffect(() => () => void setTimeout(takeBack), []);
}

function takeBack(): void {
  const isLost = !document.activeElement || document.activeElement === document.body;
  // A text field would bring up a phone's keyboard.
  if (isLost && !opener?.matches('input, textarea')) opener?.focus({ preventScroll: true });
}
