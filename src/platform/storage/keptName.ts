const PREFIX = 'kept:';

export const newKeptName = (): string => `${PREFIX}${Date.now()}.jpg`;

/** Undefined for every picture that isn't kept. */
export const keptName = (picture: unknown): string | undefined =>
  typeof picture === 'string' && picture.startsWith(PREFIX) ? picture.slice(PREFIX.length) : undefined;
