import { useLayoutEffect, useState } from 'react';

/** The elements that had the focus when a modal opened, one for each modal, newest first. */
let openers: HTMLElement[] = [];
const KEPT = 5;

/** Returns the element that opened the focused modal, or null if no modal has the focus. */
export const modalOpener = (): HTMLElement | null =>
  document.activeElement?.closest('[aria-modal="true"]')
    ? (openers.find(({ isConnected }) => isConnected) ?? null)
    : null;

/**
 * For modals: returns the focus to the control that opened the modal once it has closed. That control loses the focus
 * while the modal is open, so that a second Enter doesn't press it again. Call this before anything in the modal takes
 * the focus.
 */
export function useFocusReturn(): void {
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useLayoutEffect(() => {
    const hadFocus = opener && opener !== document.body ? [opener] : [];
    openers = [...hadFocus, ...openers].slice(0, KEPT);
    const path = openers;
    if (document.activeElement === opener) opener?.blur();
    return () => {
      // Delayed, because the modal restores the focus itself if it can, and a newly opened view may take it.
      setTimeout(() => {
        const isLost = !document.activeElement || document.activeElement === document.body;
        if (isLost) path.find((element) => element.isConnected)?.focus({ preventScroll: true });
      });
    };
  }, [opener]);
}
