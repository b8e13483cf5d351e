import { useSyncExternalStore } from 'react';
import type { PaneName, ParamsOf, RouteKey } from '@/handles/navigation';

type Shown = readonly { name: string; params?: object }[];

const shown = new Map<PaneName, Shown>();
const listeners = new Set<() => void>();

/** Called by a pane with the screens of its stack, or with undefined when it unmounts. */
export function publishOpenRoutes(pane: PaneName, routes: Shown | undefined): void {
  if (routes) shown.set(pane, routes);
  else shown.delete(pane);
  for (const listener of listeners) listener();
}

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Returns the name of the first screen in a pane, so that the settings beside it can highlight its row. */
export const useOpenRouteName = (pane: PaneName): string | undefined =>
  useSyncExternalStore(listen, () => shown.get(pane)?.[0].name);

/** Returns the params of a screen that is open in a pane, so that the list beside it can highlight the open item. */
export const useOpenRouteParams = <Key extends RouteKey>(
  pane: PaneName,
  key: Key,
): ParamsOf<Key> | undefined =>
  useSyncExternalStore(
    listen,
    () => shown.get(pane)?.findLast(({ name }) => name === key)?.params as ParamsOf<Key> | undefined,
  );
