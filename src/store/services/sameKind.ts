const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * What was stored, but each part of it that is of another kind than in the example as it is there. A list keeps its
 * records, and what has no value in the example may be any text or number.
 */
export function sameKind<Example>(stored: unknown, example: Example): Example {
  const fitting = (): unknown => {
    if (example === undefined || example === null)
      return typeof stored === 'string' || typeof stored === 'number' ? stored : example;
    if (Array.isArray(example)) return Array.isArray(stored) ? stored.filter(isRecord) : example;
    if (!isRecord(example)) return typeof stored === typeof example ? stored : example;
    if (!isRecord(stored)) return example;
    const fields = Object.entries(example).map(([field, value]) => [field, sameKind(stored[field], value)]);
    return { ...stored, ...Object.fromEntries(fields) };
  };
  return fitting() as Example;
}
