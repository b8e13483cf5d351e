const PREFIX = 'kept:';

export const newKeptName = (): string => `${PREFIX}${Date.now()}.jpg`;

/** Returns the file name of a kept picture, or undefined for any other picture. */
export const keptName = (picture: unknown): string | undefined =>
  typeof picture === 'string' && picture.startsWith(PREFIX) ? picture.slice(PREFIX.length) : undefined;
