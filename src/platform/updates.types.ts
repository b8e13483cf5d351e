/** Over-the-air updates of the app's own code. */
export type UpdateStatus = 'checking' | 'downloading' | 'installed' | 'up-to-date' | 'failed';

export interface UpdateProgress {
  receivedBytes: number;
  totalBytes: number;
}

export interface Updates {
  /** Looks for an update and fetches it; it is used from the next restart on. Packages are signed and verified. */
  sync(
    onStatus: (status: UpdateStatus) => void,
    onProgress: (progress: UpdateProgress) => void,
  ): Promise<void>;
  /** Starts the app anew. Rejects when that isn't possible. */
  restart(): Promise<void>;
}
