import * as SecureStore from 'expo-secure-store';
import type { WriteSharedGroup } from './sharedGroup.types';

/** iOS lets every app of the group read it; on Android the widget is part of this app. */
export const writeSharedGroup: WriteSharedGroup = (group, key, value) => {
  const options = group ? { accessGroup: group } : {};
  SecureStore.setItemAsync(key, JSON.stringify(value ?? null), options).catch(() => {});
};
