export type DataRecord = Record<string, unknown>;

/**
 * Lays each received record over the first held one of the same key. What is left is new and ends the list, as it does
 * with the hub. Keys match by value and kind: the number 12 isn't the text "12".
 */
export const mergeRecords = (
  held: DataRecord[],
  received: DataRecord[],
  key: string,
  finish: (merged: DataRecord) => DataRecord = (merged) => merged,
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
  return [...merged, ...received.filter((record) => !used.has(record))];
};

export const removeRecords = (held: DataRecord[], ids: unknown[], key: string): DataRecord[] => {
  const removed = new Set(ids);
  return held.filter((record) => !removed.has(record[key]));
};
