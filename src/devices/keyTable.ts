/** A table whose values equal their keys. */
export function createKeyTable<Key extends string>(...keys: Key[]) {
  return Object.fromEntries(keys.map((key) => [key, key])) as { readonly [K in Key]: K };
}

/** Returns `table[key]`, but undefined for inherited properties such as "constructor". */
export const getOwnValue = <Row>(table: Readonly<Record<string, Row>>, key: unknown): Row | undefined =>
  Object.hasOwn(table, String(key)) ? table[String(key)] : undefined;
