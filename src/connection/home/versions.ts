/** Version number of each configuration type. It grows with every change. */
export type Versions = Record<string, number | undefined>;

/** Returns the versions as an object. The cloud sends `{ rooms: 3 }`, but a G1 hub sends `[{ rooms: 3 }]`. */
export const unwrapVersions = (versions: unknown): Versions =>
  (Array.isArray(versions) ? versions[0] : versions) ?? {};

/** Returns a copy of the versions with a new number for `type`. If `versions` is an array, the copy is one, too. */
export const withVersion = (versions: unknown, type: string, version: number): unknown => {
  const next = { ...unwrapVersions(versions), [type]: version };
  return Array.isArray(versions) ? [next] : next;
};

/**
 * Returns the version of a cached list after a single change. For a list with version 5:
 * - Change 6 returns 6.
 * - Change 8 returns 5. Changes 6 and 7 are missing, so the list must stay outdated.
 * - Change 3 returns 2. It may have overwritten a newer record, so the list must be fetched again.
 */
export function resolveVersion(
  cachedVersion: number | undefined,
  changeVersion: number | undefined,
): number | undefined {
  if (cachedVersion === undefined || changeVersion === undefined) return cachedVersion;
  const isNext =
    Number(changeVersion) === Number(cachedVersion) || Number(changeVersion) === Number(cachedVersion) + 1;
  return isNext ? changeVersion : Math.min(cachedVersion, changeVersion - 1);
}

export const isOutdated = (cachedVersions: Versions, latestVersions: Versions): boolean =>
  Object.entries(latestVersions).some(([type, version]) => Number(cachedVersions[type]) < Number(version));
