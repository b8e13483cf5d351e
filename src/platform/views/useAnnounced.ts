import { useEffect } from 'react';
import { announce } from './announce';

/** A new window would cut short what was being said. */
const WINDOW_OPENS_MS = 200;

/** Has a phone's screen reader say this text once it shows, and whenever it changes. */
export function useAnnounced(text: string | undefined, isShown = true): void {
  useEffect(() => {
    if (!isShown || !text) return;
    const opening = setTimeout(() => announce(text), WINDOW_OPENS_MS);
    return () => clearTimeout(opening);
  }, [isShown, text]);
}
