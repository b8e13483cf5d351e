/**
 * A key for each entry, which stays with it whatever comes and goes above. An entry that is in the list twice is
 * counted.
 */
export function listKeys<Item>(items: readonly Item[], keyOf: (item: Item) => string): string[] {
  const counts = new Map<string, number>();
  return items.map((item) => {
    const key = keyOf(item);
    const before = counts.get(key) ?? 0;
    counts.set(key, before + 1);
    return before === 0 ? key : `${key}\n${before}`;
  });
}
