/** A hub that has announced itself on the local network. */
export interface DiscoveredHub {
  host: string;
  mac: string;
}

export interface HubDiscoveryListeners {
  onSearching(isSearching: boolean): void;
  onFound(hub: DiscoveredHub): void;
}

/** Looks for hubs on the local network. There is one search at a time. */
export interface HubDiscovery {
  /** False where searching isn't possible. The listeners are then never called. */
  isSupported: boolean;
  start(): void;
  stop(): void;
  /** Returns a function that removes the listeners. */
  listen(listeners: HubDiscoveryListeners): () => void;
}
