const items = new Map<string, string>();

/** The phone's credential store, in memory. */
export const getItemAsync = async (name: string) => items.get(name) ?? null;
export const setItemAsync = async (name: string, value: string) => void items.set(name, value);
export const deleteItemAsync = async (name: string) => void items.delete(name);
