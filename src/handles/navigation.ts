export type RouteParams = Record<string, unknown>;

/** Types of the app's routes: all keys, all panes, and the screens by key. */
// biome-ignore lint/suspicious/noEmptyInterface: `shell/router/screens.tsx`, a higher layer, adds the members
export interface Routes {}

type Declared<Name extends string> = Name extends keyof Routes ? Routes[Name] : never;
type Screens = Declared<'screens'>;
// biome-ignore lint/suspicious/noExplicitAny: with a stricter type, the types of screens and routes would be circular
type PropertiesOf<Source> = Source extends () => (...args: infer Args) => any ? Args[0] : never;

/** Options that every route takes besides its screen's props. */
interface RouteOptions {
  /** Transition of the screen: "fade" or "dissolve". Most screens slide in by default. */
  direction?: string;
  hideTabBar?: boolean;
}

export type RouteKey = Declared<'key'>;
export type PaneName = Declared<'pane'>;

/** Props of a route's screen. A route without a screen, which only groups other routes, accepts any props. */
export type ParamsOf<Key> = Key extends keyof Screens
  ? (PropertiesOf<Screens[Key]> extends undefined ? unknown : PropertiesOf<Screens[Key]>) & RouteOptions
  : RouteParams;

type Params<Key> =
  Record<never, never> extends ParamsOf<Key> ? [params?: ParamsOf<Key>] : [params: ParamsOf<Key>];

/** Common methods of the window's router and of panes, which have a stack of their own. */
interface Router {
  open(key: string, params?: RouteParams): void;
  back(): void;
  jump(key: string, params?: RouteParams): void;
  refresh(params: RouteParams): void;
  currentKey(): string | undefined;
  /** Whether the current screen has unsaved changes. */
  isUnsaved(): boolean;
  /** Whether any open screen has unsaved changes. */
  hasUnsavedChanges(): boolean;
}

export interface WindowRouter extends Router {
  reset(key: string, params?: RouteParams): void;
  isInTabs(): boolean;
}

export interface Pane extends Router {
  name: PaneName;
  hasRoute(key: string): boolean;
  /** Whether the screen that holds the pane is in front. */
  isShown(): boolean;
  canGoBack(): boolean;
  /** Opens a screen for a caller outside the pane, replacing the screens that the pane showed. */
  resetTo(key: string, params?: RouteParams): void;
  /** Expands the pane to the whole window, or restores its normal size. */
  setFullWindow?(isFull: boolean): void;
}

let router: WindowRouter | undefined;
const panes = new Set<Pane>();
let lastUsedPane: Pane | undefined;
/** Screen to open in a pane that isn't mounted yet. */
let pendingScreen: { name: PaneName; key: string; params?: RouteParams } | undefined;

export const setRouter = (mounted: WindowRouter | undefined): void => {
  router = mounted;
};

/** Registers a mounted pane. Returns a function that unregisters it. */
export const addPane = (pane: Pane): (() => void) => {
  panes.add(pane);
  if (pendingScreen?.name === pane.name)
    showInPane(pendingScreen.name, pendingScreen.key, pendingScreen.params);
  return () => {
    panes.delete(pane);
    if (lastUsedPane === pane) lastUsedPane = undefined;
  };
};

/**
 * Sets the pane that the user touched last, because screens open in this pane if possible. Undefined if the user has
 * touched the window outside of all panes.
 */
export const setActivePane = (pane: Pane | undefined): void => {
  lastUsedPane = pane;
};

/**
 * Opens a screen in a pane, now or as soon as the pane is mounted. The window's router calls this for routes that
 * belong to a pane.
 */
export function showInPane(name: PaneName, key: string, params?: RouteParams): void {
  const pane = [...panes].find((one) => one.name === name);
  pendingScreen = pane ? undefined : { name, key, params };
  if (!pane) return;
  setActivePane(pane);
  pane.resetTo(key, params);
}

const getActivePane = () => (lastUsedPane?.isShown() ? lastUsedPane : undefined);

/** Returns the router that closes the current screen. */
function getClosingRouter(): Router | undefined {
  const pane = getActivePane();
  return pane?.canGoBack() ? pane : router;
}

/** Whether a pane of the screen in front has unsaved changes, which are lost when that screen closes. */
export const hasUnsavedPane = (): boolean =>
  [...panes].some((pane) => pane.isShown() && pane.hasUnsavedChanges());

const findVisiblePane = (key: string) => [...panes].find((pane) => pane.hasRoute(key) && pane.isShown());

function open(key: string, params?: RouteParams): void {
  const activePane = getActivePane();
  if (activePane?.hasRoute(key)) {
    activePane.open(key, params);
    return;
  }
  const otherPane = findVisiblePane(key);
  if (otherPane) {
    setActivePane(otherPane);
    otherPane.resetTo(key, params);
  } else router?.open(key, params);
}

/**
 * Opens and closes screens by route key. Panes are parts of the window with their own stack of screens. A screen opens
 * in the pane that the user touched last if this pane has the route. Otherwise it opens in another visible pane that
 * has the route, or in the whole window.
 */
export const navigation = {
  /** Opens a screen on top of the current one. `params` become its props. */
  open: open as <Key extends RouteKey>(key: Key, ...params: Params<Key>) => void,
  /** Closes the current screen. */
  back: (): void => getClosingRouter()?.back(),
  /** Whether `back` would close a screen with unsaved changes. */
  isUnsaved: (): boolean => getClosingRouter()?.isUnsaved() ?? false,
  /** Whether any open screen has unsaved changes, even in another tab. */
  hasUnsavedChanges: (): boolean => [router, ...panes].some((one) => one?.hasUnsavedChanges()),
  /** Closes all screens and opens this one. */
  reset: ((key: string, params?: RouteParams) => router?.reset(key, params)) as <Key extends RouteKey>(
    key: Key,
    ...params: Params<Key>
  ) => void,
  /** Opens a screen. If it is already open, closes the screens above it instead. */
  jump(key: RouteKey, params?: RouteParams): void {
    const pane = getActivePane();
    (pane?.hasRoute(key) ? pane : router)?.jump(key, params);
  },
  /** Merges `params` into those of the current route. */
  refresh: (params: RouteParams): void => (getActivePane() ?? router)?.refresh(params),
  /** Expands the current screen to the whole window, or shrinks it back. */
  fillWindow(isFull: boolean): void {
    getActivePane()?.setFullWindow?.(isFull);
    router?.refresh({ hideTabBar: isFull });
  },
  /** Key of the current route, or undefined before a router is mounted. */
  currentKey: () => (getActivePane() ?? router)?.currentKey() as RouteKey | undefined,
  /** Whether the tabs are in front, without a screen over them. */
  isInTabs: () => router?.isInTabs() ?? false,
};
