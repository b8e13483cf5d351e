import type { PaneName, RouteParams } from '@/handles/navigation';
import {
  change,
  createRouteKey,
  findRouteIndex,
  getActiveRoute,
  mergeParams,
  type OpenRoute,
  type OpenRoutes,
  popRoute,
  push,
  truncateRoutes,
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
  /** In the order of the tab bar. A key that several tabs list opens in the current tab. */
  tabStacks: readonly TabStack[];
  /** Screens that can't be closed by swiping from the edge. */
  withoutSwipeBack: ReadonlySet<string>;
  /** Screens that the phone's back button doesn't close. */
  withoutButtonBack?: readonly string[];
  /** Keys that open a different screen here than in the other routers. */
  screenOverrides?: Readonly<Record<string, string>>;
  /** Screens with a pane for keys that the window itself doesn't list. */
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

/** Navigation in a router. Each function takes the open screens and returns them as they are after the step. */
export function routeTree({ rootKeys, tabStacks }: RouteTable) {
  function open(root: OpenRoutes, key: string, params: RouteParams = {}): OpenRoutes {
    if (tabStacks.length && key === TABS) return inTab(withNewTabs(root), tabStacks[0].key);
    if (tabStacks.some((tab) => tab.key === key)) return inTab(root, key);
    const ownTab = tabStacks.find(({ keys }) => keys[0] === key);
    if (ownTab) return inTab(root, ownTab.key, (stack) => mergeParams(truncateRoutes(stack, 0), params));

    const route = { name: key, params };
    const { tab, route: front } = findActiveScreen(root);
    if (front.name === key && !Object.keys(params).length) return root;
    const holders = tabStacks.filter(({ keys }) => keys.includes(key)).map((stack) => stack.key);
    if (tab && holders.includes(tab)) return inTab(root, tab, (stack) => push(stack, route));
    if (rootKeys.includes(key)) return push(root, route);
    // A key that several tabs list belongs to the settings, which are in the last tab.
    const holder = holders.at(-1);
    return holder ? inTab(root, holder, (stack) => push(stack, route)) : root;
  }

  /** Signed-in users can't return to the screens before sign-in, because the loading screen would start over. */
  function back(root: OpenRoutes): OpenRoutes {
    const { tab } = findActiveScreen(root);
    if (tab) return inTab(root, tab, popRoute);
    const next = popRoute(root);
    return isSignedIn(root) && !isSignedIn(next) ? root : next;
  }

  const isSignedIn = (root: OpenRoutes) =>
    findRouteIndex(root, TABS) >= 0 || findRouteIndex(root, 'listHome') >= 0;

  /** Closes everything and opens one screen. Without parameters it appears at once, as at the start of the app. */
  function reset(root: OpenRoutes, key: string, params?: RouteParams): OpenRoutes {
    const [, route] = open({ ...root, index: 0, routes: [{ name: '' }] }, key).routes;
    return route ? { ...root, index: 0, routes: [{ ...route, params }] } : root;
  }

  /** Returns to the screen if it is already open, otherwise opens it. */
  function jump(root: OpenRoutes, key: string, params: RouteParams = {}): OpenRoutes {
    const { tab } = findActiveScreen(root);
    const tabs = root.routes.find(({ name }) => name === TABS)?.state?.routes ?? [];
    const holders = tabs
      .filter(({ state }) => state && findRouteIndex(state, key) >= 0)
      .map(({ name }) => name);
    const holder = holders.find((name) => name === tab) ?? holders[0];
    const toKey = (stack: OpenRoutes) =>
      mergeParams(truncateRoutes(stack, findRouteIndex(stack, key)), params);
    if (tab && holder === tab) return inTab(root, tab, toKey);
    if (findRouteIndex(root, key) >= 0 && key !== TABS) return toKey(root);
    return holder ? inTab(root, holder, toKey) : open(root, key, params);
  }

  /** Merges the record into the parameters of the screen in front. */
  function refresh(root: OpenRoutes, params: RouteParams): OpenRoutes {
    const { tab } = findActiveScreen(root);
    return tab ? inTab(root, tab, (stack) => mergeParams(stack, params)) : mergeParams(root, params);
  }

  /** Brings the tabs to the front, selects one and edits its stack. There is never more than one set of tabs. */
  function inTab(root: OpenRoutes, key: string, edit = (stack: OpenRoutes) => stack): OpenRoutes {
    const at = findRouteIndex(root, TABS);
    if (at < 0) return inTab(withNewTabs(root), key, edit);
    const tabs = root.routes[at].state ?? newTabs();
    const index = tabs.routes.findIndex(({ name }) => name === key);
    const state = edit(tabs.routes[index].state ?? newStack(key));
    return change(truncateRoutes(root, at), at, { state: { ...change(tabs, index, { state }), index } });
  }

  /** Puts every tab on its first screen, because the open screens belong to the home that the user left. */
  function withNewTabs(root: OpenRoutes): OpenRoutes {
    const at = findRouteIndex(root, TABS);
    return at < 0 ? push(root, { name: TABS, params: {}, state: newTabs() }) : onFirstScreens(root);
  }

  function onFirstScreens(root: OpenRoutes): OpenRoutes {
    const at = findRouteIndex(root, TABS);
    const tabs = root.routes[at]?.state;
    if (!tabs?.routes.some(({ state }) => state?.index)) return root;
    const routes = tabs.routes.map((tab) => ({ ...tab, state: tab.state && truncateRoutes(tab.state, 0) }));
    return change(root, at, { state: { ...tabs, routes } });
  }

  const newTabs = (): OpenRoutes => ({
    index: 0,
    routes: tabStacks.map(({ key }) => ({ key: createRouteKey(key), name: key, state: newStack(key) })),
  });

  const newStack = (tab: string): OpenRoutes => {
    const { keys } = tabStacks.find(({ key }) => key === tab) ?? tabStacks[0];
    return { index: 0, routes: [{ key: createRouteKey(keys[0]), name: keys[0] }] };
  };

  const lists = (key: string) =>
    key === TABS ||
    [rootKeys, ...tabStacks.map((tab) => [tab.key, ...tab.keys])].some((keys) => keys.includes(key));

  return { open, back, reset, jump, refresh, onFirstScreens, lists };
}
