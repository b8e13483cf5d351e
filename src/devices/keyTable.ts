/** A table whose values equal their keys. */
export function keyTable<Key extends string>(...keys: Key[]) {
  return Object.fromEntries(keys.map((key) => [key, key])) as { readonly [K in Key]: K };
}

/** What a table has for a word from outside. "constructor" is no word of a table that doesn't name it. */
export const ownRow = <Row>(table: Readonly<Record<string, Row>>, word: unknown): Row | undefined =>
  Object.hasOwn(table, String(word)) ? table[String(word)] : undefined;
