/** A hub that has announced itself on the local network. */
export interface AnnouncedHub {
  host: string;
  mac: string;
}

export interface HubBrowserListeners {
  onSearching(isSearching: boolean): void;
  onFound(hub: AnnouncedHub): void;
}

/** Looks for hubs on the local network. There is one search at a time. */
export interface HubBrowser {
  /** False where searching isn't possible. The listeners are then never called. */
  isSupported: boolean;
  start(): void;
  stop(): void;
  /** Returns a function that removes the listeners. */
  listen(listeners: HubBrowserListeners): () => void;
}
