/** The platform's secure store for secrets. Failed writes are ignored. */
export interface Credentials {
  /** Resolves to null when there is no such secret. Rejects when the store can't be read. */
  get(name: string): Promise<string | null>;
  set(name: string, secret: string): Promise<void>;
  /**
   * Stores a new secret and resolves to it. If another browser tab has stored its own secret first, that secret is kept
   * and returned instead.
   */
  add(name: string, secret: string): Promise<string>;
  remove(name: string): Promise<void>;
}
