import AsyncStorage from '@react-native-async-storage/async-storage';

/** The phone's key-value store of texts (local storage in a browser). Failures never reach the caller. */
export const keyValueStore = {
  /** The stored text, or null when there is none or it can't be read. */
  async get(key: string): Promise<string | null> {
    try {
      return await AsyncStorage.getItem(key);
    } catch {
      return null;
    }
  },

  /** The stored texts in the order of the keys, null where there is none. */
  async getMany(keys: string[]): Promise<(string | null)[]> {
    try {
      const found = new Map(await AsyncStorage.multiGet(keys));
      return keys.map((key) => found.get(key) ?? null);
    } catch {
      return keys.map(() => null);
    }
  },

  async set(key: string, value: string): Promise<void> {
    await AsyncStorage.setItem(key, value).catch(() => {});
  },

  async removeStartingWith(prefix: string): Promise<void> {
    const keys = await AsyncStorage.getAllKeys().catch(() => []);
    await this.removeMany(keys.filter((key) => key.startsWith(prefix)));
  },

  async removeMany(keys: string[]): Promise<void> {
    await AsyncStorage.multiRemove(keys).catch(() => {});
  },
};
