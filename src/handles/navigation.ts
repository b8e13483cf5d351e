export type RouteParams = Record<string, unknown>;

/** How screens and workflows move through the app: by route key, whichever router is mounted. */
export interface Navigation {
  /** Opens a screen on top; the record arrives as its properties. */
  open(key: string, params?: RouteParams): void;
  /** Closes the showing screen. */
  back(): void;
  /** Drops every open screen and shows this one alone. */
  reset(key: string, params?: RouteParams): void;
  /** Shows the screen; when it is open already, those above it close. */
  jump(key: string, params?: RouteParams): void;
  /** Merges a record into the showing route's parameters. */
  refresh(params: RouteParams): void;
  /** The key of the showing route, or undefined before a router is mounted. */
  currentKey(): string | undefined;
  /** Whether the tabs are on top of everything else. */
  isInTabs(): boolean;
}

let router: Navigation | undefined;

export const setRouter = (mounted: Navigation | undefined): void => {
  router = mounted;
};

export const navigation: Navigation = {
  open: (key, params) => router?.open(key, params),
  back: () => router?.back(),
  reset: (key, params) => router?.reset(key, params),
  jump: (key, params) => router?.jump(key, params),
  refresh: (params) => router?.refresh(params),
  currentKey: () => router?.currentKey(),
  isInTabs: () => router?.isInTabs() ?? false,
};
