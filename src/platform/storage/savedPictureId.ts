const PREFIX = 'kept:';

export const createSavedPictureId = (): string => `${PREFIX}${Date.now()}.jpg`;

/** Returns the file name of a saved picture, or undefined for any other picture. */
export const getSavedPictureFileName = (picture: unknown): string | undefined =>
  typeof picture === 'string' && picture.startsWith(PREFIX) ? picture.slice(PREFIX.length) : undefined;
