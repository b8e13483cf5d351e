import { useLayoutEffect, useState } from 'react';

/** Where the focus was when the newest window opened; then where it was before the window around that, and so on. */
let openers: HTMLElement[] = [];
const KEPT = 5;

/** What opened the window that has the focus. */
export const windowOpener = (): HTMLElement | null =>
  document.activeElement?.closest('[aria-modal="true"]')
    ? (openers.find(({ isConnected }) => isConnected) ?? null)
    : null;

/**
 * For a window above the page. What opened it loses the focus at once, so that a second Enter doesn't press it again,
 * and has it back when the window is gone. To be called before anything in the window that takes the focus.
 */
export function useFocusReturn(): void {
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useLayoutEffect(() => {
    const hadFocus = opener && opener !== document.body ? [opener] : [];
    openers = [...hadFocus, ...openers].slice(0, KEPT);
    const path = openers;
    if (document.activeElement === opener) opener?.blur();
    return () => {
      // The window itself tries first, and what it leads to may take the focus too.
      setTimeout(() => {
        const isLost = !document.activeElement || document.activeElement === document.body;
        if (isLost) path.find((element) => element.isConnected)?.focus({ preventScroll: true });
      });
    };
  }, [opener]);
}
