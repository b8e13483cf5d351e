import { useLayoutEffect, useRef } from 'react';

const isTextField = (element: Element) => element.matches('input, textarea');

/** Whoever comes back to a screen by keyboard goes on from the control that led away from it. */
export function useScreenFocus(isInFront: boolean): void {
  const opener = useRef<Element>(null);
  useLayoutEffect(() => {
    if (!isInFront) return;
    const left = opener.current as HTMLElement | null;
    const takeBack = () => {
      const isLost = !document.activeElement || document.activeElement === document.body;
      if (isLost && left?.isConnected) left.focus({ preventScroll: true });
    };
    // The screen that is leaving holds the focus until it has gone.
    const waitForLoss = () => void setTimeout(takeBack);
    // A text field would bring up a phone's keyboard.
    if (left && !isTextField(left)) document.addEventListener('focusout', waitForLoss, { once: true });
    return () => {
      document.removeEventListener('focusout', waitForLoss);
      opener.current = document.activeElement;
    };
  }, [isInFront]);
}
