import { useEffect, useState } from 'react';
import { blockPresses } from '@/platform/input/blockPresses';

// The props are whatever callers put into the route's parameters.
// biome-ignore lint/suspicious/noExplicitAny: the table contains screens with different props
type Screen = (properties: any) => any;

/** Screens by route key. Each is returned by a function, so that its modules run only when the screen first opens. */
export type ScreenTable = Partial<Record<string, () => Screen>>;

const RETRY_MS = 2000;
/** Time until the first screen is rendered and has requested its data. */
const PREFETCH_AFTER_MS = 2000;

let lazyScreens: ScreenTable | undefined;

/** Loads `lazyScreens.ts`. Retries, because a browser can't fetch the file while the network is down. */
async function loadLazyScreens(): Promise<void> {
  while (!lazyScreens) {
    try {
      lazyScreens = (await import('./tables/lazyScreens')).lazyScreens;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    }
  }
}

/** Loads `lazyScreens.ts` while the user looks at the first screen. Returns a function that cancels this. */
export function prefetchScreens(): () => void {
  const timer = setTimeout(loadLazyScreens, PREFETCH_AFTER_MS);
  return () => clearTimeout(timer);
}

/**
 * Returns the component for a key, or undefined while it loads. React's own `lazy` isn't suitable: after showing a
 * fallback, it delays the screen by up to 300 ms.
 */
export function useScreen(key: string | undefined, firstScreens: ScreenTable = {}): Screen | undefined {
  const [, rerender] = useState(false);
  const source = key && (firstScreens[key] ?? lazyScreens?.[key]);
  const isMissing = !!key && !source && !lazyScreens;
  useEffect(() => {
    if (!isMissing) return;
    void loadLazyScreens().then(() => {
      // Ignore taps on the empty page, because they weren't meant for the screen that appears now.
      blockPresses();
      rerender(true);
    });
  }, [isMissing]);
  return source ? source() : undefined;
}
