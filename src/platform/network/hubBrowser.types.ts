/** A hub that has told the local network of itself. */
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
  /** False where no search is possible: it then finds nothing, and tells nothing. */
  isSupported: boolean;
  start(): void;
  stop(): void;
  /** Returns what ends the listening. */
  listen(listeners: HubBrowserListeners): () => void;
}
