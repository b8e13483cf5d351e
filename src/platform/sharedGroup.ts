import { credentials } from './credentials';

/**
 * Storage that the home-screen widget reads as well: JSON under a key in the group's name. It holds the account's
 * token, so it lies where the secrets are.
 */
export function writeSharedGroup(group: string, key: string, value: unknown): void {
  const name = group ? `${group}.${key}` : key;
  void credentials.set(name, JSON.stringify(value ?? null));
}
