import { useEffect, useState } from 'react';
import { holdPresses } from '@/platform/input/holdPresses';

// A screen's properties are what its callers put into the route's parameters.
// biome-ignore lint/suspicious/noExplicitAny: one table for screens with all kinds of properties
type Screen = (properties: any) => any;

/** Functions, so that a screen's modules run when it first opens. */
export type ScreenTable = Partial<Record<string, () => Screen>>;

const RETRY_MS = 2000;
/** By then the first screen is drawn and has asked for its data. */
const FETCH_AHEAD_MS = 2000;

let laterScreens: ScreenTable | undefined;

/** A browser fetches them, which fails while the network is down. */
async function loadLaterScreens(): Promise<void> {
  while (!laterScreens) {
    try {
      laterScreens = (await import('./tables/laterScreens')).laterScreens;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    }
  }
}

/** Fetches the other screens while the user looks at the first one. Returns what undoes this. */
export function fetchScreensAhead(): () => void {
  const timer = setTimeout(loadLaterScreens, FETCH_AHEAD_MS);
  return () => clearTimeout(timer);
}

/**
 * The component of a key: undefined while it loads. React's own `lazy` won't do: once it
 * has shown nothing for a moment, it holds a screen back for 300 ms.
 */
export function useScreen(key: string | undefined, firstScreens: ScreenTable = {}): Screen | undefined {
  const [, drawAgain] = useState(false);
  const source = key && (firstScreens[key] ?? laterScreens?.[key]);
  const isMissing = !!key && !source && !laterScreens;
  useEffect(() => {
    if (!isMissing) return;
    void loadLaterScreens().then(() => {
      // Who tapped while nothing was there yet didn't mean what comes now.
      holdPresses();
      drawAgain(true);
    });
  }, [isMissing]);
  return source ? source() : undefined;
}
