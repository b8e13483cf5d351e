/** Version number of each configuration type. It grows with every change. */
export type Versions = Record<string, number | undefined>;

/** The cloud sends an object, a G1 hub a list that contains that object. */
export const unwrapVersions = (versions: unknown): Versions =>
  (Array.isArray(versions) ? versions[0] : versions) ?? {};

/** Returns the versions with one of them changed, in the form in which the peer sent them. */
export const withVersion = (versions: unknown, type: string, version: number): unknown => {
  const next = { ...unwrapVersions(versions), [type]: version };
  return Array.isArray(versions) ? [next] : next;
};

/**
 * Returns a cached list's version after a single change with version `told`. After a gap it stays as it was, because
 * changes are missing. An older change may have restored an old record, so the version goes back.
 */
export function resolveVersion(held: number | undefined, told: number | undefined): number | undefined {
  if (held === undefined || told === undefined) return held;
  const isNext = Number(told) === Number(held) || Number(told) === Number(held) + 1;
  return isNext ? told : Math.min(held, told - 1);
}

export const isOutdated = (held: Versions, told: Versions): boolean =>
  Object.entries(told).some(([type, version]) => Number(held[type]) < Number(version));
