export type DataRecord = Record<string, unknown>;

/**
 * Merges each received record into the first existing one with the same key. Records without a match are new and are
 * appended, as on the hub. Keys must have the same type: the number 12 doesn't match the string "12".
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
