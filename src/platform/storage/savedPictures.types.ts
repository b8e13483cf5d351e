/**
 * Keeps copies of the pictures that the user has picked, because the system may delete the picked files. The text that
 * is stored for a copy stays valid after restarts and updates.
 */
export interface SavedPictures {
  /** Copies the picture and resolves to the text to store. */
  keep(path: string): Promise<string>;
  /** Removes all copies except `kept`. */
  forgetOthers(kept?: unknown): void;
}

/** Returns the URL of a kept picture, and any other picture unchanged. */
export type UseSavedPicture = <Picture>(picture: Picture) => Picture | string | undefined;
