import * as SecureStore from 'expo-secure-store';
import type { Credentials } from './credentials.types';
import { readWithRetries } from './readWithRetries';

/** Credentials are left out of backups that are restored on another device. */
const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

export const credentials: Credentials = {
  get: (name) => readWithRetries(() => SecureStore.getItemAsync(name)),
  set: (name, secret) => SecureStore.setItemAsync(name, secret, options).catch(() => {}),
  async add(name, secret) {
    await credentials.set(name, secret);
    return secret;
  },
  remove: (name) => SecureStore.deleteItemAsync(name).catch(() => {}),
};
