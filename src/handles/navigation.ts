export type RouteParams = Record<string, unknown>;

/** Types of the app's routes: all keys, all panes, and the screens by key. */
// biome-ignore lint/suspicious/noEmptyInterface: `shell/router/screens.tsx`, a higher layer, adds the members
export interface Routes {}

type Declared<Name extends string> = Name extends keyof Routes ? Routes[Name] : never;
type Screens = Declared<'screens'>;
// biome-ignore lint/suspicious/noExplicitAny: a stricter result would make screens and routes need each other's types
type PropertiesOf<Source> = Source extends () => (...args: infer Args) => any ? Args[0] : never;

/** Options that every route takes besides its screen's props. */
interface RouteOptions {
  /** Transition of the screen: "fade" or "dissolve". Most screens slide in by default. */
  direction?: string;
  hideTabBar?: boolean;
}

export type RouteKey = Declared<'key'>;
export type PaneName = Declared<'pane'>;

/** Props of a route's screen; any record for a key that only groups other screens. */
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
}

export interface WindowRouter extends Router {
  reset(key: string, params?: RouteParams): void;
  isInTabs(): boolean;
}

export interface Pane extends Router {
  name: PaneName;
  takes(key: string): boolean;
  /** Whether the screen that holds the pane is in front. */
  isShown(): boolean;
  canGoBack(): boolean;
  /** Whether the pane has unsaved changes. */
  hasUnsaved(): boolean;
  /** Opens a screen for a caller outside the pane, after closing the pane's screens down to the first. */
  startWith(key: string, params?: RouteParams): void;
  /** Expands the pane to the whole window, or shrinks it back to its half. */
  fill?(isFull: boolean): void;
}

let router: WindowRouter | undefined;
const panes = new Set<Pane>();
let lastUsed: Pane | undefined;
/** Screen to open in a pane that isn't mounted yet. */
let awaited: { name: PaneName; key: string; params?: RouteParams } | undefined;

export const setRouter = (mounted: WindowRouter | undefined): void => {
  router = mounted;
};

/** Registers a mounted pane. Returns a function that unregisters it. */
export const addPane = (pane: Pane): (() => void) => {
  panes.add(pane);
  if (awaited?.name === pane.name) showInPane(awaited.name, awaited.key, awaited.params);
  return () => {
    panes.delete(pane);
    if (lastUsed === pane) lastUsed = undefined;
  };
};

/** Sets the pane that the user touched last, where the next screens open. Undefined stands for the window. */
export const setActivePane = (pane: Pane | undefined): void => {
  lastUsed = pane;
};

/**
 * Opens a screen in a pane, now or as soon as the pane is mounted. The window's router calls this for keys that belong
 * to a pane.
 */
export function showInPane(name: PaneName, key: string, params?: RouteParams): void {
  const pane = [...panes].find((one) => one.name === name);
  awaited = pane ? undefined : { name, key, params };
  if (!pane) return;
  setActivePane(pane);
  pane.startWith(key, params);
}

const paneInUse = () => (lastUsed?.isShown() ? lastUsed : undefined);

/** Whether a pane of the screen in front has unsaved changes, which are lost when that screen closes. */
export const hasUnsavedPane = (): boolean => [...panes].some((pane) => pane.isShown() && pane.hasUnsaved());

const otherPaneFor = (key: string) => [...panes].find((pane) => pane.takes(key) && pane.isShown());

function open(key: string, params?: RouteParams): void {
  const own = paneInUse();
  if (own?.takes(key)) {
    own.open(key, params);
    return;
  }
  const other = otherPaneFor(key);
  if (other) {
    setActivePane(other);
    other.startWith(key, params);
  } else router?.open(key, params);
}

/**
 * Opens and closes screens by route key. The caller needn't know where a key belongs: it opens in the pane in use if
 * that pane lists it, otherwise in another visible pane that does, otherwise in the window.
 */
export const navigation = {
  /** Opens a screen on top of the current one. `params` become its props. */
  open: open as <Key extends RouteKey>(key: Key, ...params: Params<Key>) => void,
  /** Closes the current screen. */
  back(): void {
    const pane = paneInUse();
    if (pane?.canGoBack()) pane.back();
    else router?.back();
  },
  /** Closes all screens and opens this one. */
  reset: ((key: string, params?: RouteParams) => router?.reset(key, params)) as <Key extends RouteKey>(
    key: Key,
    ...params: Params<Key>
  ) => void,
  /** Opens a screen. If it is already open, closes the screens above it instead. */
  jump(key: RouteKey, params?: RouteParams): void {
    const pane = paneInUse();
    (pane?.takes(key) ? pane : router)?.jump(key, params);
  },
  /** Merges `params` into those of the current route. */
  refresh: (params: RouteParams): void => (paneInUse() ?? router)?.refresh(params),
  /** Expands the current screen to the whole window, or shrinks it back. */
  fillWindow(isFull: boolean): void {
    paneInUse()?.fill?.(isFull);
    router?.refresh({ hideTabBar: isFull });
  },
  /** Key of the current route, or undefined before a router is mounted. */
  currentKey: () => (paneInUse() ?? router)?.currentKey() as RouteKey | undefined,
  /** Whether the tabs are in front, without a screen over them. */
  isInTabs: () => router?.isInTabs() ?? false,
};
