/**
 * Returns a unique key for each item. A key doesn't depend on the item's position, so it stays the same when other
 * items are added or removed. Only repeated items are numbered.
 */
export function listKeys<Item>(items: readonly Item[], keyOf: (item: Item) => string): string[] {
  const counts = new Map<string, number>();
  return items.map((item) => {
    const key = keyOf(item);
    const repeats = counts.get(key) ?? 0;
    counts.set(key, repeats + 1);
    return repeats === 0 ? key : `${key}\n${repeats}`;
  });
}
