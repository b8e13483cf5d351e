const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Returns the stored value, but replaces parts of the wrong type with those of `example`. With the example
 * `{ volume: 5 }`, a stored `{ volume: null }` becomes `{ volume: 5 }`. Lists keep only entries that are objects. If a
 * field of the example is null or undefined, any string or number is accepted.
 */
export function storedOrDefault<Example>(stored: unknown, example: Example): Example {
  const getValidValue = (): unknown => {
    if (example === undefined || example === null)
      return typeof stored === 'string' || typeof stored === 'number' ? stored : example;
    if (Array.isArray(example)) return Array.isArray(stored) ? stored.filter(isRecord) : example;
    if (!isRecord(example)) return typeof stored === typeof example ? stored : example;
    if (!isRecord(stored)) return example;
    const fields = Object.entries(example).map(([field, value]) => [
      field,
      storedOrDefault(stored[field], value),
    ]);
    return { ...stored, ...Object.fromEntries(fields) };
  };
  return getValidValue() as Example;
}
