import { useEffect } from 'react';
import { announce } from './announce';

/** Announcements wait this long, because a window that opens interrupts the screen reader. */
const WINDOW_OPENS_MS = 200;

/** Makes a phone's screen reader read out a text when the text is first shown and whenever it changes. */
export function useAnnouncement(text: string | undefined, isShown = true): void {
  useEffect(() => {
    if (!isShown || !text) return;
    const timer = setTimeout(() => announce(text), WINDOW_OPENS_MS);
    return () => clearTimeout(timer);
  }, [isShown, text]);
}
