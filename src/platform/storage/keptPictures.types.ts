/**
 * What the user picked lies where the system cleans up. These copies stay, under a text that means the same picture
 * after every restart and update.
 */
export interface KeptPictures {
  /** Copies the picture and resolves with the text to store. */
  keep(path: string): Promise<string>;
  /** Removes all copies but this one. */
  forgetOthers(kept?: unknown): void;
}

/** Where a kept picture can be shown from; anything else comes back as it is. */
export type UseKeptPicture = <Picture>(picture: Picture) => Picture | string | undefined;
