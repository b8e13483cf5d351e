import type { RouteParams } from '@/handles/navigation';
import { rootKeys, tabStacks } from './routeKeys';

export interface OpenRoute {
  key?: string;
  name: string;
  params?: RouteParams;
  state?: OpenRoutes;
}

/** The open screens of a stack, or the tabs; what else the navigator keeps with them is passed on. */
export interface OpenRoutes {
  index: number;
  routes: OpenRoute[];
}

const TABS = 'tabbar';

const shown = ({ routes, index }: OpenRoutes): OpenRoute => routes[index];

/** The screen in front, and the tab that it stands in unless it is above the tabs. */
export function showing(root: OpenRoutes): { route: OpenRoute; tab?: string } {
  const top = shown(root);
  if (!top.state) return { route: top };
  const tab = shown(top.state);
  return { route: tab.state ? shown(tab.state) : tab, tab: tab.name };
}

export function open(root: OpenRoutes, key: string, params: RouteParams = {}): OpenRoutes {
  if (key === TABS) return inTab(withNewTabs(root), tabStacks[0].key);
  if (tabStacks.some((tab) => tab.key === key)) return inTab(root, key);
  const ownTab = tabStacks.find(({ keys }) => keys[0] === key);
  if (ownTab) return inTab(root, ownTab.key, (stack) => merge(cut(stack, 0), params));

  const route = { name: key, params };
  const { tab, route: front } = showing(root);
  if (front.name === key && !Object.keys(params).length) return root;
  const holders = tabStacks.filter(({ keys }) => keys.includes(key)).map((stack) => stack.key);
  if (tab && holders.includes(tab)) return inTab(root, tab, (stack) => push(stack, route));
  if (rootKeys.includes(key)) return push(root, route);
  // The last tab has the settings, where what stands in several tabs is at home.
  const holder = holders.at(-1);
  return holder ? inTab(root, holder, (stack) => push(stack, route)) : root;
}

export function back(root: OpenRoutes): OpenRoutes {
  const { tab } = showing(root);
  return tab ? inTab(root, tab, closeTop) : closeTop(root);
}

/** Without parameters the screen is there at once, as at the start of the app. */
export function reset(root: OpenRoutes, key: string, params?: RouteParams): OpenRoutes {
  const [, route] = open({ ...root, index: 0, routes: [{ name: '' }] }, key).routes;
  return route ? { ...root, index: 0, routes: [{ ...route, params }] } : root;
}

/** Shows the screen where it is open, else opens it. */
export function jump(root: OpenRoutes, key: string, params: RouteParams = {}): OpenRoutes {
  const { tab } = showing(root);
  const tabs = root.routes.find(({ name }) => name === TABS)?.state?.routes ?? [];
  const holders = tabs.filter(({ state }) => state && find(state, key) >= 0).map(({ name }) => name);
  const holder = holders.find((name) => name === tab) ?? holders[0];
  const toKey = (stack: OpenRoutes) => merge(cut(stack, find(stack, key)), params);
  if (tab && holder === tab) return inTab(root, tab, toKey);
  if (find(root, key) >= 0 && key !== TABS) return toKey(root);
  return holder ? inTab(root, holder, toKey) : open(root, key, params);
}

/** Merges the record into the parameters of the screen in front. */
export function refresh(root: OpenRoutes, params: RouteParams): OpenRoutes {
  const { tab } = showing(root);
  return tab ? inTab(root, tab, (stack) => merge(stack, params)) : merge(root, params);
}

const find = ({ routes }: OpenRoutes, key: string): number =>
  routes.findLastIndex(({ name }) => name === key);

const push = (stack: OpenRoutes, route: OpenRoute): OpenRoutes => {
  const routes = [...stack.routes, { key: newKey(route.name), ...route }];
  return { ...stack, routes, index: routes.length - 1 };
};

/** Closes what lies above the index. */
const cut = (stack: OpenRoutes, index: number): OpenRoutes =>
  index === stack.index ? stack : { ...stack, index, routes: stack.routes.slice(0, index + 1) };

const closeTop = (stack: OpenRoutes): OpenRoutes => cut(stack, Math.max(stack.index - 1, 0));

const change = (routes: OpenRoutes, index: number, fields: Partial<OpenRoute>): OpenRoutes => ({
  ...routes,
  routes: routes.routes.map((route, at) => (at === index ? { ...route, ...fields } : route)),
});

const merge = (stack: OpenRoutes, params: RouteParams): OpenRoutes =>
  Object.keys(params).length
    ? change(stack, stack.index, { params: { ...shown(stack).params, ...params } })
    : stack;

/** Brings the tabs to the front, one of them selected and its stack changed. There is never more than one set of tabs. */
function inTab(root: OpenRoutes, key: string, edit = (stack: OpenRoutes) => stack): OpenRoutes {
  const at = find(root, TABS);
  if (at < 0) return inTab(withNewTabs(root), key, edit);
  const tabs = root.routes[at].state ?? newTabs();
  const index = tabs.routes.findIndex(({ name }) => name === key);
  const state = edit(tabs.routes[index].state ?? newStack(key));
  return change(cut(root, at), at, { state: { ...change(tabs, index, { state }), index } });
}

/** Every tab on its first screen: what was open belongs to the home that the user left. */
function withNewTabs(root: OpenRoutes): OpenRoutes {
  const at = find(root, TABS);
  if (at < 0) return push(root, { name: TABS, params: {}, state: newTabs() });
  const tabs = root.routes[at].state ?? newTabs();
  const routes = tabs.routes.map((tab) => ({ ...tab, state: tab.state && cut(tab.state, 0) }));
  return change(root, at, { state: { ...tabs, routes } });
}

const newTabs = (): OpenRoutes => ({
  index: 0,
  routes: tabStacks.map(({ key }) => ({ key: newKey(key), name: key, state: newStack(key) })),
});

const newStack = (tab: string): OpenRoutes => {
  const { keys } = tabStacks.find(({ key }) => key === tab) ?? tabStacks[0];
  return { index: 0, routes: [{ key: newKey(keys[0]), name: keys[0] }] };
};

let opened = 0;

const newKey = (name: string): string => {
  opened += 1;
  return `${name}-${opened}`;
};
