import * as SecureStore from 'expo-secure-store';
import type { Credentials } from './credentials.types';

export const credentials: Credentials = {
  get: (name) => SecureStore.getItemAsync(name).catch(() => null),
  set: (name, secret) => SecureStore.setItemAsync(name, secret).catch(() => {}),
  remove: (name) => SecureStore.deleteItemAsync(name).catch(() => {}),
};
