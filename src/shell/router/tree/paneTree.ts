import type { RouteParams } from '@/handles/navigation';
import {
  createRouteKey,
  findRouteIndex,
  getActiveRoute,
  mergeParams,
  type OpenRoutes,
  pushRoute,
  truncateRoutes,
} from './openRoutes';

/** Navigation in a pane that shows one of its stacks at a time. Each stack is identified by its first screen. */
export function createPaneTree(stacks: readonly (readonly string[])[]) {
  const findCurrentStack = ({ routes }: OpenRoutes) => stacks.find(([first]) => first === routes[0].name);

  /** Closes the pane's screens and opens the given one, with the first screen of its stack below it. */
  function startWith(pane: OpenRoutes, key: string, params: RouteParams = {}): OpenRoutes {
    const stack =
      stacks.find(([first]) => first === key) ??
      [findCurrentStack(pane), ...stacks].find((keys) => keys?.includes(key));
    if (!stack) return pane;
    const [first] = stack;
    const start =
      first === pane.routes[0].name
        ? truncateRoutes(pane, 0)
        : { ...pane, index: 0, routes: [{ key: createRouteKey(first), name: first }] };
    return first === key ? mergeParams(start, params) : pushRoute(start, { name: key, params });
  }

  /** Returns to the first screen and discards what was typed there. */
  function resetFirstScreen(pane: OpenRoutes): OpenRoutes {
    const [first] = pane.routes;
    return { ...pane, index: 0, routes: [{ ...first, key: createRouteKey(first.name) }] };
  }

  function open(pane: OpenRoutes, key: string, params: RouteParams = {}): OpenRoutes {
    if (!findCurrentStack(pane)?.includes(key)) return startWith(pane, key, params);
    if (getActiveRoute(pane).name === key && !Object.keys(params).length) return pane;
    return pushRoute(pane, { name: key, params });
  }

  /** Returns to the screen if it is already open, otherwise opens it. */
  function jump(pane: OpenRoutes, key: string, params: RouteParams = {}): OpenRoutes {
    const index = findRouteIndex(pane, key);
    return index < 0 ? open(pane, key, params) : mergeParams(truncateRoutes(pane, index), params);
  }

  return {
    startWith,
    resetFirstScreen,
    open,
    jump,
    hasKey: (key: string) => stacks.some((keys) => keys.includes(key)),
  };
}
