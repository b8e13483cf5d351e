import { useEffect, useState } from 'react';

// A screen's properties are what its callers put into the route's parameters.
// biome-ignore lint/suspicious/noExplicitAny: one table for screens with all kinds of properties
export type Screen = (properties: any) => any;

interface ScreenSource {
  /** None until it is loaded. */
  readonly screen?: Screen;
  load?(): Promise<void>;
}

const RETRY_MS = 2000;

// The table of screens tells the compiler which properties each takes, so both pass for the screen that they bring.

/** A screen that is loaded when it first opens. A browser fetches it, which fails while the network is down. */
export function lazyScreen<Loaded extends Screen>(load: () => Promise<Loaded>): NoInfer<Loaded> {
  const source = {
    screen: undefined as Loaded | undefined,
    async load() {
      while (!source.screen) {
        try {
          source.screen = await load();
        } catch {
          await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
        }
      }
    },
  };
  return source as unknown as Loaded;
}

/** A screen that comes with the app, since most starts lead through it. Its modules run when it first opens. */
export function readyScreen<Ready extends Screen>(get: () => Ready): NoInfer<Ready> {
  const source: ScreenSource = {
    get screen() {
      return get();
    },
  };
  return source as unknown as Ready;
}

/**
 * The component of an entry of the table, or undefined while it loads. React's own `lazy` won't do: once it has shown
 * nothing for a moment, it holds a screen back for 300 ms.
 */
export function useScreen(entry: Screen | undefined): Screen | undefined {
  const source = (typeof entry === 'function' ? { screen: entry } : entry) as ScreenSource | undefined;
  const [, drawAgain] = useState(false);
  const load = source?.screen ? undefined : source?.load;
  useEffect(() => {
    void load?.().then(() => drawAgain(true));
  }, [load]);
  return source?.screen;
}
