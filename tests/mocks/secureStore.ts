/**
 * Keeps credentials in a map of their own, where an entry stays until it is deleted by name, even
 * if the other storage is cleared.
 */
const items = new Map<string, string>();

export const WHEN_UNLOCKED_THIS_DEVICE_ONLY = 6;

/** The phone's credential store, in memory. */
export const getItemAsync = async (name: string) => items.get(name) ?? null;
export const setItemAsync = async (name: string, value: string) => void items.set(name, value);
export const deleteItemAsync = async (name: string) => void items.delete(name);
