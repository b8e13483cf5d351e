export type DataRecord = Record<string, unknown>;

/**
 * Lays each received record over the first held one of the same key. What is left is new and joins in the order
 * received. Keys match by value and kind: the number 12 isn't the text "12".
 */
export const mergeRecords = (
  held: DataRecord[],
  received: DataRecord[],
  key: string,
  { newFirst, finish }: { newFirst: boolean; finish: (merged: DataRecord) => DataRecord },
): DataRecord[] => {
  const waiting = new Map<unknown, DataRecord[]>();
  for (const record of received) {
    const sameKey = waiting.get(record[key]);
    if (sameKey) sameKey.push(record);
    else waiting.set(record[key], [record]);
  }

  const used = new Set<DataRecord>();
  const merged = held.map((record) => {
    const update = waiting.get(record[key])?.shift();
    if (!update) return record;
    used.add(update);
    return finish({ ...record, ...update });
  });
  const added = received.filter((record) => !used.has(record));
  return newFirst ? [...added, ...merged] : [...merged, ...added];
};

/** New devices stand before the others, all else behind. */
export const isNewFirst = (type: string): boolean => type === 'devices';

export const removeRecords = (held: DataRecord[], ids: unknown[], key: string): DataRecord[] => {
  const removed = new Set(ids);
  return held.filter((record) => !removed.has(record[key]));
};
