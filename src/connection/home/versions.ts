/** A number for each type of configuration, which grows with every change. */
export type Versions = Record<string, number | undefined>;

/** The cloud sends a record; a G1 hub sends a list with that record in it. */
export const plainVersions = (versions: unknown): Versions =>
  (Array.isArray(versions) ? versions[0] : versions) ?? {};

/** In the form in which the peer sent them. */
export const withVersion = (versions: unknown, type: string, version: number): unknown => {
  const next = { ...plainVersions(versions), [type]: version };
  return Array.isArray(versions) ? [next] : next;
};

/**
 * What is held once a single change has been applied. After a gap it is what was held before. A change that is older
 * than what is held may have brought back an old record: then less is held than was thought.
 */
export function versionAfter(held: number | undefined, told: number | undefined): number | undefined {
  if (held === undefined || told === undefined) return held;
  const isNext = Number(told) === Number(held) || Number(told) === Number(held) + 1;
  return isNext ? told : Math.min(held, told - 1);
}

export const isBehind = (held: Versions, told: Versions): boolean =>
  Object.entries(told).some(([type, version]) => Number(held[type]) < Number(version));
