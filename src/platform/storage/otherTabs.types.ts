/** The other tabs of the browser in which the app is open. */
export interface OtherTabs {
  /** They have the same key-value store, and can read what this one encrypts. */
  shareStorage: boolean;
  /** Calls the listener when one of them has written or removed an entry of the key-value store. */
  onWritten(key: string, listener: () => void): void;
  /** Keeps a text for this tab alone, also for when it is loaded anew. */
  keepOwn(text: string): void;
  own(): string | null;
}
