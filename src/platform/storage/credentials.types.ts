/** The platform's secure store for secrets. A failed write is dropped. */
export interface Credentials {
  /** Null when there is none. Rejects when the store doesn't answer. */
  get(name: string): Promise<string | null>;
  set(name: string, secret: string): Promise<void>;
  /** Writes it unless there is one, and yields what is there then: another tab of the browser may have been faster. */
  add(name: string, secret: string): Promise<string>;
  remove(name: string): Promise<void>;
}
