import type { NavigationContainerRefWithCurrent, NavigationState } from '@react-navigation/native';
import { type Navigation, setRouter } from '@/handles/navigation';
import * as tree from './routeTree';

export interface RouteHook {
  onEnter?(): void;
  onLeave?(): void;
}

/** A second press while the screen is still coming doesn't open it twice. */
const SAME_SCREEN_MS = 500;

/**
 * Hands the container to `navigation` and runs the hooks whenever another screen comes to the front, before the
 * call that brought it there returns. Returns what undoes this.
 */
export function mountRouter(
  container: NavigationContainerRefWithCurrent<ReactNavigation.RootParamList>,
  hooks: Record<string, RouteHook>,
): () => void {
  // At first only `getRootState` answers. Later it won't do: it leaves out the stacks of tabs not drawn yet.
  const root = () => (container.getState() ?? container.getRootState()) as unknown as tree.OpenRoutes;
  let front: tree.OpenRoute | undefined;
  const follow = () => {
    const { route } = tree.showing(root());
    const left = front;
    front = route;
    if (left?.key === route.key) return;
    if (left) hooks[left.name]?.onLeave?.();
    hooks[route.name]?.onEnter?.();
  };
  const go = (next: tree.OpenRoutes) => {
    if (next === root()) return;
    container.resetRoot(next as unknown as NavigationState);
    follow();
  };

  let lastOpened = { key: '', at: 0 };
  const router: Navigation = {
    open(key, params) {
      const isRepeated = key === lastOpened.key && Date.now() - lastOpened.at < SAME_SCREEN_MS;
      if (isRepeated && key === router.currentKey()) return;
      lastOpened = { key, at: Date.now() };
      go(tree.open(root(), key, params));
    },
    back: () => go(tree.back(root())),
    reset: (key, params) => go(tree.reset(root(), key, params)),
    jump: (key, params) => go(tree.jump(root(), key, params)),
    refresh: (params) => go(tree.refresh(root(), params)),
    currentKey: () => tree.showing(root()).route.name,
    isInTabs: () => tree.showing(root()).tab !== undefined,
  };
  setRouter(router);
  follow();
  const stopListening = container.addListener('state', follow);
  return () => {
    stopListening();
    setRouter(undefined);
  };
}
