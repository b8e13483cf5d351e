import { keyValueStore } from './keyValueStore';

/** Storage that the home-screen widget reads as well: JSON under a key in the group's name. */
export function writeSharedGroup(group: string, key: string, value: unknown): void {
  void keyValueStore.set(`${group}/${key}`, JSON.stringify(value ?? null));
}
