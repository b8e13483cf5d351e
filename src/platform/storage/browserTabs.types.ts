/** Access to the browser's other tabs in which the app is open. */
export interface BrowserTabs {
  /** Whether all tabs use the same key-value store and can decrypt each other's texts. */
  isStorageShared: boolean;
  /**
   * Calls the listener when another tab has written or removed an entry of the key-value store whose key begins with
   * `prefix`.
   */
  onWritten(prefix: string, listener: () => void): void;
  /** Stores a text for this tab only. It is still there after a reload. */
  saveForThisTab(text: string): void;
  readForThisTab(): string | null;
}
