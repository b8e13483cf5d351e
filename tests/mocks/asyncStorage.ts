/**
 * Keeps the app's stored values in one map that lasts as long as this module instance, so tests
 * sharing it must clear it in between.
 */
const items = new Map<string, string>();

/** The phone's key-value store, in memory. */
export default {
  // A missing key gives null, while a stored empty string is returned as it is.
  getItem: async (key: string) => items.get(key) ?? null,
  setItem: async (key: string, value: string) => void items.set(key, value),
  // Pairs come back in the order of the requested keys, with null for those not stored.
  multiGet: async (keys: string[]) => keys.map((key) => [key, items.get(key) ?? null] as const),
  multiRemove: async (keys: string[]) => {
    for (const key of keys) items.delete(key);
  },
  getAllKeys: async () => [...items.keys()],
  clear: async () => items.clear(),
};
