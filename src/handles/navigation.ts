export type RouteParams = Record<string, unknown>;

/** The app's routes, as the routers declare them: all keys, all panes, and the screens built so far by their keys. */
// biome-ignore lint/suspicious/noEmptyInterface: filled in `shell/router/screens.tsx`, which stands above
export interface Routes {}

type Declared<Name extends string> = Name extends keyof Routes ? Routes[Name] : never;
type Screens = Declared<'screens'>;
// biome-ignore lint/suspicious/noExplicitAny: a stricter result would make screens and routes need each other's types
type PropertiesOf<Source> = Source extends () => (...args: infer Args) => any ? Args[0] : never;

/** What a route takes besides its screen's properties: how it comes, and whether it shows beside the tab bar. */
interface RouteOptions {
  direction?: string;
  hideTabBar?: boolean;
}

export type RouteKey = Declared<'key'>;
export type PaneName = Declared<'pane'>;

/** The properties of the route's screen; anything for a key that holds other screens. */
export type ParamsOf<Key> = Key extends keyof Screens
  ? (PropertiesOf<Screens[Key]> extends undefined ? unknown : PropertiesOf<Screens[Key]>) & RouteOptions
  : RouteParams;

type Params<Key> =
  Record<never, never> extends ParamsOf<Key> ? [params?: ParamsOf<Key>] : [params: ParamsOf<Key>];

/** A router, or a pane with a stack of its own. */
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
  /** Whether it has something to lose. */
  hasUnsaved(): boolean;
  /** Opens a screen for someone outside the pane, in place of all that it shows. */
  startWith(key: string, params?: RouteParams): void;
  /** Gives the pane the whole window, or its half again. */
  fill?(isFull: boolean): void;
}

let router: WindowRouter | undefined;
const panes = new Set<Pane>();
let lastUsed: Pane | undefined;
/** To be shown in a pane whose screen is still coming. */
let awaited: { name: PaneName; key: string; params?: RouteParams } | undefined;

export const setRouter = (mounted: WindowRouter | undefined): void => {
  router = mounted;
};

/** Makes a pane known while it is mounted. Returns what undoes this. */
export const addPane = (pane: Pane): (() => void) => {
  panes.add(pane);
  if (awaited?.name === pane.name) showIn(awaited.name, awaited.key, awaited.params);
  return () => {
    panes.delete(pane);
    if (lastUsed === pane) lastUsed = undefined;
  };
};

/** Whoever touches a pane means it with what follows; outside of all panes, the window. */
export const turnTo = (pane: Pane | undefined): void => {
  lastUsed = pane;
};

/** For the window, when a screen of it holds the pane that a key belongs to. */
export function showIn(name: PaneName, key: string, params?: RouteParams): void {
  const pane = [...panes].find((one) => one.name === name);
  awaited = pane ? undefined : { name, key, params };
  if (!pane) return;
  turnTo(pane);
  pane.startWith(key, params);
}

const paneInUse = () => (lastUsed?.isShown() ? lastUsed : undefined);

/** Whether something would be lost with the screen in front, which takes its panes along. */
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
    turnTo(other);
    other.startWith(key, params);
  } else router?.open(key, params);
}

/**
 * How screens and workflows move through the app, by route key. None has to know where it stands: the pane in use
 * takes the keys that it lists, then any other pane in sight, else the window.
 */
export const navigation = {
  /** Opens a screen on top; the record arrives as its properties. */
  open: open as <Key extends RouteKey>(key: Key, ...params: Params<Key>) => void,
  /** Closes the showing screen. */
  back(): void {
    const pane = paneInUse();
    if (pane?.canGoBack()) pane.back();
    else router?.back();
  },
  /** Drops every open screen and shows this one alone. */
  reset: ((key: string, params?: RouteParams) => router?.reset(key, params)) as <Key extends RouteKey>(
    key: Key,
    ...params: Params<Key>
  ) => void,
  /** Shows the screen; when it is open already, those above it close. */
  jump(key: RouteKey, params?: RouteParams): void {
    const pane = paneInUse();
    (pane?.takes(key) ? pane : router)?.jump(key, params);
  },
  /** Merges a record into the showing route's parameters. */
  refresh: (params: RouteParams): void => (paneInUse() ?? router)?.refresh(params),
  /** Gives the showing screen the whole window, or takes it back. */
  fillWindow(isFull: boolean): void {
    paneInUse()?.fill?.(isFull);
    router?.refresh({ hideTabBar: isFull });
  },
  /** The key of the showing route, or undefined before a router is mounted. */
  currentKey: () => (paneInUse() ?? router)?.currentKey() as RouteKey | undefined,
  /** Whether the tabs are on top of everything else. */
  isInTabs: () => router?.isInTabs() ?? false,
};
