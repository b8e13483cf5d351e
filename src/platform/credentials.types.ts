/** The platform's secure store for secrets. A failed read counts as absent; a failed write is dropped. */
export interface Credentials {
  get(name: string): Promise<string | null>;
  set(name: string, secret: string): Promise<void>;
  remove(name: string): Promise<void>;
}
