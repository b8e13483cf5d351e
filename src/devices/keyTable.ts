/** A table whose values equal their keys. */
export function keyTable<Key extends string>(...keys: Key[]) {
  return Object.fromEntries(keys.map((key) => [key, key])) as { readonly [K in Key]: K };
}
