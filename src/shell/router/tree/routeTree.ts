import type { PaneName, RouteParams } from '@/handles/navigation';
import {
  createRouteKey,
  findRouteIndex,
  getActiveRoute,
  mergeParams,
  type OpenRoute,
  type OpenRoutes,
  popRoute,
  pushRoute,
  truncateRoutes,
  updateRoute,
} from './openRoutes';

export interface TabStack {
  key: string;
  /** Icon on the tab bar. */
  icon: string;
  /** Screens of the tab, starting with the tab's own screen. */
  keys: readonly string[];
  /** Screens that hide the tab bar. Set for each tab, because the same screen may keep the bar in another tab. */
  withoutTabBar: readonly string[];
  /** If this screen is open in the tab, pressing the tab opens the tab's first screen. */
  closedByPress?: string;
}

/** The screens of a router and the rules for moving between them. */
export interface RouteTable {
  /** Screens that cover the tabs. */
  rootKeys: readonly string[];
  /** The tabs in the order of the tab bar. Screens can be in several tabs and open in the current one if possible. */
  tabStacks: readonly TabStack[];
  /** Screens that can't be closed by swiping from the edge. */
  withoutSwipeBack: ReadonlySet<string>;
  /** Screens that the phone's back button doesn't close. */
  withoutButtonBack?: readonly string[];
  /** Screens that replace others. In engineer mode, for example, `deviceInfo` opens `engineerDeviceInfo`. */
  screenOverrides?: Readonly<Record<string, string>>;
  /** Screens that contain a pane. Screens that are neither in `rootKeys` nor in `tabStacks` open in these panes. */
  paneHosts?: readonly { key: string; pane: PaneName }[];
}
const TABS = 'tabbar';

/** Returns the screen in front, and its tab unless the screen covers the tabs. */
export function findActiveScreen(root: OpenRoutes): { route: OpenRoute; tab?: string } {
  const top = getActiveRoute(root);
  if (!top.state) return { route: top };
  const tab = getActiveRoute(top.state);
  return { route: tab.state ? getActiveRoute(tab.state) : tab, tab: tab.name };
}

/**
 * Returns the functions of a router, such as `open` and `back`. They take the screens that are open and return those
 * that should be open next.
 */
export function routeTree({ rootKeys, tabStacks }: RouteTable) {
  function open(root: OpenRoutes, key: string, params: RouteParams = {}): OpenRoutes {
    if (tabStacks.length && key === TABS) return editTab(withNewTabs(root), tabStacks[0].key);
    if (tabStacks.some((tab) => tab.key === key)) return editTab(root, key);
    const ownTab = tabStacks.find(({ keys }) => keys[0] === key);
    if (ownTab) return editTab(root, ownTab.key, (stack) => mergeParams(truncateRoutes(stack, 0), params));

    const route = { name: key, params };
    const { tab, route: front } = findActiveScreen(root);
    if (front.name === key && !Object.keys(params).length) return root;
    const tabsWithKey = tabStacks.filter(({ keys }) => keys.includes(key)).map((stack) => stack.key);
    if (tab && tabsWithKey.includes(tab)) return editTab(root, tab, (stack) => pushRoute(stack, route));
    if (rootKeys.includes(key)) return pushRoute(root, route);
    // If several tabs contain the screen, it opens in the last of them, which is usually the settings.
    const tabWithKey = tabsWithKey.at(-1);
    return tabWithKey ? editTab(root, tabWithKey, (stack) => pushRoute(stack, route)) : root;
  }

  /**
   * Closes the screen in front. Signed-in users can't return to the screens before sign-in, because the loading screen
   * would run the automatic sign-in again.
   */
  function back(root: OpenRoutes): OpenRoutes {
    const { tab } = findActiveScreen(root);
    if (tab) return editTab(root, tab, popRoute);
    const next = popRoute(root);
    return isSignedIn(root) && !isSignedIn(next) ? root : next;
  }

  const isSignedIn = (root: OpenRoutes) =>
    findRouteIndex(root, TABS) >= 0 || findRouteIndex(root, 'listHome') >= 0;

  /** Closes all screens and opens one. Without `params`, the new screen appears without a transition. */
  function reset(root: OpenRoutes, key: string, params?: RouteParams): OpenRoutes {
    const [, route] = open({ ...root, index: 0, routes: [{ name: '' }] }, key).routes;
    return route ? { ...root, index: 0, routes: [{ ...route, params }] } : root;
  }

  /** Returns to the screen if it is already open, otherwise opens it. */
  function jump(root: OpenRoutes, key: string, params: RouteParams = {}): OpenRoutes {
    const { tab } = findActiveScreen(root);
    const tabs = root.routes.find(({ name }) => name === TABS)?.state?.routes ?? [];
    const tabsWithKey = tabs
      .filter(({ state }) => state && findRouteIndex(state, key) >= 0)
      .map(({ name }) => name);
    const tabWithKey = tabsWithKey.find((name) => name === tab) ?? tabsWithKey[0];
    const toKey = (stack: OpenRoutes) =>
      mergeParams(truncateRoutes(stack, findRouteIndex(stack, key)), params);
    if (tab && tabWithKey === tab) return editTab(root, tab, toKey);
    if (findRouteIndex(root, key) >= 0 && key !== TABS) return toKey(root);
    return tabWithKey ? editTab(root, tabWithKey, toKey) : open(root, key, params);
  }

  /** Merges `params` into the parameters of the screen in front. */
  function refresh(root: OpenRoutes, params: RouteParams): OpenRoutes {
    const { tab } = findActiveScreen(root);
    return tab ? editTab(root, tab, (stack) => mergeParams(stack, params)) : mergeParams(root, params);
  }

  /** Brings the tabs to the front, selects one and edits its stack. There is never more than one set of tabs. */
  function editTab(root: OpenRoutes, key: string, edit = (stack: OpenRoutes) => stack): OpenRoutes {
    const at = findRouteIndex(root, TABS);
    if (at < 0) return editTab(withNewTabs(root), key, edit);
    const tabs = root.routes[at].state ?? createTabs();
    const index = tabs.routes.findIndex(({ name }) => name === key);
    const state = edit(tabs.routes[index].state ?? createStack(key));
    return updateRoute(truncateRoutes(root, at), at, {
      state: { ...updateRoute(tabs, index, { state }), index },
    });
  }

  /** Puts every tab on its first screen, because the open screens belong to the home that the user left. */
  function withNewTabs(root: OpenRoutes): OpenRoutes {
    const at = findRouteIndex(root, TABS);
    return at < 0 ? pushRoute(root, { name: TABS, params: {}, state: createTabs() }) : resetTabs(root);
  }

  function resetTabs(root: OpenRoutes): OpenRoutes {
    const at = findRouteIndex(root, TABS);
    const tabs = root.routes[at]?.state;
    if (!tabs?.routes.some(({ state }) => state?.index)) return root;
    const routes = tabs.routes.map((tab) => ({ ...tab, state: tab.state && truncateRoutes(tab.state, 0) }));
    return updateRoute(root, at, { state: { ...tabs, routes } });
  }

  const createTabs = (): OpenRoutes => ({
    index: 0,
    routes: tabStacks.map(({ key }) => ({ key: createRouteKey(key), name: key, state: createStack(key) })),
  });

  const createStack = (tab: string): OpenRoutes => {
    const { keys } = tabStacks.find(({ key }) => key === tab) ?? tabStacks[0];
    return { index: 0, routes: [{ key: createRouteKey(keys[0]), name: keys[0] }] };
  };

  const hasKey = (key: string) =>
    key === TABS ||
    [rootKeys, ...tabStacks.map((tab) => [tab.key, ...tab.keys])].some((keys) => keys.includes(key));

  return { open, back, reset, jump, refresh, resetTabs, hasKey };
}
