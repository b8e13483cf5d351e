import type { NavigationContainerRefWithCurrent, NavigationState } from '@react-navigation/native';
import { confirmDiscard } from '@/handles/confirmDiscard';
import {
  hasUnsavedPane,
  type RouteParams,
  setActivePane,
  setRouter,
  showInPane,
  type WindowRouter,
} from '@/handles/navigation';
import { blockPresses } from '@/platform/input/blockPresses';
import { unsavedScreens } from '@/ui/editing/unsavedChanges';
import { onHomeChange } from './onHomeChange';
import type { RouteHook } from './routeHooks';
import { paneRoutes } from './routes/paneRoutes';
import type { OpenRoute, OpenRoutes } from './tree/openRoutes';
import { createPaneTree } from './tree/paneTree';
import { findActiveScreen, type RouteTable, routeTree } from './tree/routeTree';

type Container = NavigationContainerRefWithCurrent<ReactNavigation.RootParamList>;

/** A second press within this time doesn't open the same screen twice. */
const SAME_SCREEN_MS = 500;
/** Presses are ignored for this time after a screen has opened, until it has almost finished sliding in. */
const SLIDE_IN_MS = 500;
/** Presses are ignored for this time after a change of tabs, so that a double tap presses nothing in the new tab. */
const OTHER_TAB_MS = 300;

const hasUnsavedRoute = ({ routes }: OpenRoutes): boolean =>
  routes.some(({ key, state }) => (key && unsavedScreens.has(key)) || (state && hasUnsavedRoute(state)));

/**
 * Makes `navigation` control the container, and runs the hooks whenever another screen comes to the front. The hooks
 * run synchronously, before `navigation.open` returns. Returns a function that disconnects `navigation`.
 */
export function mountRouter(
  container: Container,
  table: RouteTable,
  hooks: Record<string, RouteHook>,
): () => void {
  const tree = routeTree(table);
  // `getState` returns undefined at first. Later it is preferred, because `getRootState` omits the stacks of tabs that
  // aren't rendered yet.
  const root = () => (container.getState() ?? container.getRootState()) as unknown as OpenRoutes;
  let activeRoute: OpenRoute | undefined;
  let activeTab: string | undefined;
  const handleChange = () => {
    const { route, tab } = findActiveScreen(root());
    const previous = activeRoute;
    const isOtherTab = tab && activeTab && tab !== activeTab;
    activeRoute = route;
    activeTab = tab;
    if (previous?.key === route.key) return;
    setActivePane(undefined);
    if (previous) {
      // The loading screen has no buttons, so nobody can press one twice and hit the next screen.
      if (previous.name !== 'loadingInitial') blockPresses(isOtherTab ? OTHER_TAB_MS : SLIDE_IN_MS);
      hooks[previous.name]?.onLeave?.();
    }
    hooks[route.name]?.onEnter?.();
  };
  const setRoutes = (next: OpenRoutes) => {
    if (next === root()) return;
    container.resetRoot(next as unknown as NavigationState);
    handleChange();
  };

  /** Opens a screen that exists only in a pane. Returns false for all other screens. */
  const openInPane = (key: string, params?: RouteParams): boolean => {
    if (tree.hasKey(key)) return false;
    const host = table.paneHosts?.find(({ pane }) => createPaneTree(paneRoutes[pane]).hasKey(key));
    if (!host) return false;
    setRoutes(tree.open(root(), host.key));
    showInPane(host.pane, key, params);
    return true;
  };

  let lastOpened = { key: '', at: 0 };
  const router: WindowRouter = {
    open(key, params) {
      const isRepeated = key === lastOpened.key && Date.now() - lastOpened.at < SAME_SCREEN_MS;
      if (isRepeated && key === router.currentKey()) return;
      lastOpened = { key, at: Date.now() };
      if (!openInPane(key, params)) setRoutes(tree.open(root(), key, params));
    },
    back() {
      const close = () => setRoutes(tree.back(root()));
      const isClosing = findActiveScreen(tree.back(root())).route !== findActiveScreen(root()).route;
      if (isClosing && hasUnsavedPane()) confirmDiscard(close);
      else close();
    },
    reset: (key, params) => setRoutes(tree.reset(root(), key, params)),
    jump: (key, params) => void (openInPane(key, params) || setRoutes(tree.jump(root(), key, params))),
    refresh: (params) => setRoutes(tree.refresh(root(), params)),
    currentKey: () => findActiveScreen(root()).route.name,
    isUnsaved: () => unsavedScreens.has(findActiveScreen(root()).route.key ?? ''),
    hasUnsavedChanges: () => hasUnsavedRoute(root()),
    isInTabs: () => findActiveScreen(root()).tab !== undefined,
  };
  setRouter(router);
  handleChange();
  const stopListening = container.addListener('state', handleChange);
  const stopWatching = onHomeChange(() => setRoutes(tree.resetTabs(root())));
  return () => {
    stopListening();
    stopWatching();
    setRouter(undefined);
  };
}
