import { useLayoutEffect, useState } from 'react';

/** The elements that had the focus when a modal opened, one for each modal, newest first. */
let openers: HTMLElement[] = [];
const MAX_OPENERS = 5;

/** Returns the element that opened the focused modal, or null if no modal has the focus. */
export const getModalOpener = (): HTMLElement | null =>
  document.activeElement?.closest('[aria-modal="true"]')
    ? (openers.find(({ isConnected }) => isConnected) ?? null)
    : null;

/**
 * For modals: when the modal closes, returns the focus to the control that opened it. While the modal is open, that
 * control loses the focus, so that a second Enter doesn't press it again. Call this before anything in the modal takes
 * the focus.
 */
export function useFocusReturn(): void {
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useLayoutEffect(() => {
    const hadFocus = opener && opener !== document.body ? [opener] : [];
    openers = [...hadFocus, ...openers].slice(0, MAX_OPENERS);
    const candidates = openers;
    if (document.activeElement === opener) opener?.blur();
    return () => {
      // Delayed, because the modal may restore the focus itself, and a view that has just opened may take the focus.
      setTimeout(() => {
        const isLost = !document.activeElement || document.activeElement === document.body;
        if (isLost) candidates.find((element) => element.isConnected)?.focus({ preventScroll: true });
      });
    };
  }, [opener]);
}
