import type { NavigationContainerRefWithCurrent, NavigationState } from '@react-navigation/native';
import {
  hasUnsavedPane,
  type RouteParams,
  setActivePane,
  setRouter,
  showInPane,
  type WindowRouter,
} from '@/handles/navigation';
import { blockPresses } from '@/platform/input/blockPresses';
import { confirmDiscard } from './confirmDiscard';
import { onHomeChange } from './onHomeChange';
import type { RouteHook } from './routeHooks';
import { paneRoutes } from './routes/paneRoutes';
import type { OpenRoute, OpenRoutes } from './tree/openRoutes';
import { paneTree } from './tree/paneTree';
import { findActiveScreen, type RouteTable, routeTree } from './tree/routeTree';

type Container = NavigationContainerRefWithCurrent<ReactNavigation.RootParamList>;

/** A second press within this time doesn't open the same screen twice. */
const SAME_SCREEN_MS = 500;
/** Time until a new screen has almost finished sliding in. Presses are ignored until then. */
const COMING_MS = 500;
/** Another tab appears at once, but the second tap of a double tap still has to be ignored. */
const OTHER_TAB_MS = 300;

/**
 * Connects the container to `navigation`, and runs the hooks whenever another screen comes to the front, before the
 * call that opened it returns. Returns a function that undoes this.
 */
export function mountRouter(
  container: Container,
  table: RouteTable,
  hooks: Record<string, RouteHook>,
): () => void {
  const tree = routeTree(table);
  // At first only `getRootState` returns a state. Later it would omit the stacks of tabs that aren't rendered yet.
  const root = () => (container.getState() ?? container.getRootState()) as unknown as OpenRoutes;
  let front: OpenRoute | undefined;
  let frontTab: string | undefined;
  const follow = () => {
    const { route, tab } = findActiveScreen(root());
    const left = front;
    const isOtherTab = tab && frontTab && tab !== frontTab;
    front = route;
    frontTab = tab;
    if (left?.key === route.key) return;
    setActivePane(undefined);
    if (left) {
      // There was nothing to tap while the app was starting.
      if (left.name !== 'loadingInitial') blockPresses(isOtherTab ? OTHER_TAB_MS : COMING_MS);
      hooks[left.name]?.onLeave?.();
    }
    hooks[route.name]?.onEnter?.();
  };
  const go = (next: OpenRoutes) => {
    if (next === root()) return;
    container.resetRoot(next as unknown as NavigationState);
    follow();
  };

  /** Opens a key in a pane. Returns false if the window itself lists the key, or if no pane does. */
  const openInPane = (key: string, params?: RouteParams): boolean => {
    if (tree.lists(key)) return false;
    const host = table.paneHosts?.find(({ pane }) => paneTree(paneRoutes[pane]).takes(key));
    if (!host) return false;
    go(tree.open(root(), host.key));
    showInPane(host.pane, key, params);
    return true;
  };

  let lastOpened = { key: '', at: 0 };
  const router: WindowRouter = {
    open(key, params) {
      const isRepeated = key === lastOpened.key && Date.now() - lastOpened.at < SAME_SCREEN_MS;
      if (isRepeated && key === router.currentKey()) return;
      lastOpened = { key, at: Date.now() };
      if (!openInPane(key, params)) go(tree.open(root(), key, params));
    },
    back() {
      const close = () => go(tree.back(root()));
      const isClosing = findActiveScreen(tree.back(root())).route !== findActiveScreen(root()).route;
      if (isClosing && hasUnsavedPane()) confirmDiscard(close);
      else close();
    },
    reset: (key, params) => go(tree.reset(root(), key, params)),
    jump: (key, params) => void (openInPane(key, params) || go(tree.jump(root(), key, params))),
    refresh: (params) => go(tree.refresh(root(), params)),
    currentKey: () => findActiveScreen(root()).route.name,
    isInTabs: () => findActiveScreen(root()).tab !== undefined,
  };
  setRouter(router);
  follow();
  const stopListening = container.addListener('state', follow);
  const stopWatching = onHomeChange(() => go(tree.onFirstScreens(root())));
  return () => {
    stopListening();
    stopWatching();
    setRouter(undefined);
  };
}
