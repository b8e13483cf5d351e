const PREFIX = 'kept:';

export const newSavedPictureName = (): string => `${PREFIX}${Date.now()}.jpg`;

/** Returns the file name of a kept picture, or undefined for any other picture. */
export const savedPictureName = (picture: unknown): string | undefined =>
  typeof picture === 'string' && picture.startsWith(PREFIX) ? picture.slice(PREFIX.length) : undefined;
