/**
 * Keeps copies of the pictures that the user has picked, because the system may delete the picked files. Each copy is
 * identified by a text, which stays valid after restarts and updates.
 */
export interface SavedPictures {
  /** Copies the picture and resolves to the text that identifies the copy. */
  save(path: string): Promise<string>;
  /** Removes all copies except `current`. */
  deleteOthers(current?: unknown): void;
}

/** Returns the URL of a saved picture, and any other picture unchanged. */
export type UseSavedPicture = <Picture>(picture: Picture) => Picture | string | undefined;
