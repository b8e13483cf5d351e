import { useSyncExternalStore } from 'react';
import type { PaneName, ParamsOf, RouteKey } from '@/handles/navigation';

type OpenRoutes = readonly { name: string; params?: object }[];

const openRoutes = new Map<PaneName, OpenRoutes>();
const listeners = new Set<() => void>();

/** Called by a pane with the screens of its stack, or with undefined when it unmounts. */
export function publishOpenRoutes(pane: PaneName, routes: OpenRoutes | undefined): void {
  if (routes) openRoutes.set(pane, routes);
  else openRoutes.delete(pane);
  for (const listener of listeners) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Returns the name of the first screen in a pane, so that the menu beside the pane can highlight its entry. */
export const useFirstRouteName = (pane: PaneName): string | undefined =>
  useSyncExternalStore(subscribe, () => openRoutes.get(pane)?.[0].name);

/** Returns the params of a screen that is open in a pane, so that the list beside it can highlight the open item. */
export const useOpenRouteParams = <Key extends RouteKey>(
  pane: PaneName,
  key: Key,
): ParamsOf<Key> | undefined =>
  useSyncExternalStore(
    subscribe,
    () => openRoutes.get(pane)?.findLast(({ name }) => name === key)?.params as ParamsOf<Key> | undefined,
  );
