/** The platform's secure store for secrets. A failed write is dropped. */
export interface Credentials {
  /** Null when there is none. Rejects when the store doesn't answer. */
  get(name: string): Promise<string | null>;
  set(name: string, secret: string): Promise<void>;
  remove(name: string): Promise<void>;
}
