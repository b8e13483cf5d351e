import * as SecureStore from 'expo-secure-store';
import type { Credentials } from './credentials.types';
import { readPersistently } from './readPersistently';

export const credentials: Credentials = {
  get: (name) => readPersistently(() => SecureStore.getItemAsync(name)),
  set: (name, secret) => SecureStore.setItemAsync(name, secret).catch(() => {}),
  async add(name, secret) {
    await credentials.set(name, secret);
    return secret;
  },
  remove: (name) => SecureStore.deleteItemAsync(name).catch(() => {}),
};
