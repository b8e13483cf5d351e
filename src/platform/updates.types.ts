import type { UpdateStatus } from './updateStatus';

export interface UpdateProgress {
  receivedBytes: number;
  totalBytes: number;
}

/** Over-the-air updates of the app's own code. */
export interface Updates {
  /** Looks for an update and fetches it. Packages are signed; one that isn't genuine is never used. */
  sync(
    onStatus: (status: UpdateStatus) => void,
    onProgress: (progress: UpdateProgress) => void,
  ): Promise<void>;
  /** Who is signed in. */
  user?: string;
  /** Starts the app anew. Rejects when that isn't possible. */
  restart(): Promise<void>;
  /**
   * Who was signed in when the app restarted itself, within the last minute; nobody when the user has started it. Only
   * the first call tells.
   */
  takeUser(): Promise<string | null>;
}
