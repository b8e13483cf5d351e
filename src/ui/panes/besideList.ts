import { useSyncExternalStore } from 'react';
import type { PaneName, ParamsOf, RouteKey } from '@/handles/navigation';

type Shown = readonly { name: string; params?: object }[];

const shown = new Map<PaneName, Shown>();
const listeners = new Set<() => void>();

/** For the pane itself: all that is open in it. */
export function tellShown(pane: PaneName, routes: Shown | undefined): void {
  if (routes) shown.set(pane, routes);
  else shown.delete(pane);
  for (const listener of listeners) listener();
}

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** For the settings beside their pane: the screen that a row has opened there. */
export const useFirstBeside = (pane: PaneName): string | undefined =>
  useSyncExternalStore(listen, () => shown.get(pane)?.[0].name);

/** For a list beside a pane, which marks what is open there: what the screen in the pane was opened with. */
export const useShownBeside = <Key extends RouteKey>(pane: PaneName, key: Key): ParamsOf<Key> | undefined =>
  useSyncExternalStore(
    listen,
    () => shown.get(pane)?.findLast(({ name }) => name === key)?.params as ParamsOf<Key> | undefined,
  );
