export type DataRecord = Record<string, unknown>;

/**
 * Merges each received record into the first existing one with the same key. Records without a match are new and are
 * appended, as on the hub. Keys must have the same type: the number 12 doesn't match the string "12".
 */
export const mergeRecords = (
  existing: DataRecord[],
  received: DataRecord[],
  key: string,
  transform: (merged: DataRecord) => DataRecord = (merged) => merged,
): DataRecord[] => {
  const updatesByKey = new Map<unknown, DataRecord[]>();
  for (const record of received) {
    const sameKey = updatesByKey.get(record[key]);
    if (sameKey) sameKey.push(record);
    else updatesByKey.set(record[key], [record]);
  }

  const used = new Set<DataRecord>();
  const merged = existing.map((record) => {
    const update = updatesByKey.get(record[key])?.shift();
    if (!update) return record;
    used.add(update);
    return transform({ ...record, ...update });
  });
  return [...merged, ...received.filter((record) => !used.has(record))];
};

export const removeRecords = (existing: DataRecord[], ids: unknown[], key: string): DataRecord[] => {
  const removed = new Set(ids);
  return existing.filter((record) => !removed.has(record[key]));
};
