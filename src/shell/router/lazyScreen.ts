import { lazy } from 'react';

// A screen's properties are what its callers put into the route's parameters.
// biome-ignore lint/suspicious/noExplicitAny: one table for screens with all kinds of properties
export type Screen = (properties: any) => any;

const RETRY_MS = 2000;

/** A screen that is loaded when it first opens. A browser fetches it, which fails while the network is down. */
export const lazyScreen = <Loaded extends Screen>(load: () => Promise<Loaded>): Loaded => {
  const tryToLoad = (): Promise<{ default: Loaded }> =>
    load().then(
      (screen) => ({ default: screen }),
      () => new Promise((resolve) => setTimeout(resolve, RETRY_MS)).then(tryToLoad),
    );
  return lazy(tryToLoad) as unknown as Loaded;
};
