import type { UpdateStatus } from './updateStatus';

export interface UpdateProgress {
  receivedBytes: number;
  totalBytes: number;
}

/** Over-the-air updates of the app's own code. */
export interface Updates {
  /** Checks for an update and downloads it. Updates are signed, and those without a valid signature are never used. */
  sync(
    onStatus: (status: UpdateStatus) => void,
    onProgress: (progress: UpdateProgress) => void,
  ): Promise<void>;
  /** Id of the signed-in user. `restart` stores it for the next start. */
  user?: string;
  /** Restarts the app. Rejects when that isn't possible. */
  restart(): Promise<void>;
  /**
   * Resolves to the id of the user who was signed in when the app restarted itself, or to null if that wasn't within
   * the last minute. Only the first call returns the id.
   */
  takeUser(): Promise<string | null>;
}
