import * as SecureStore from 'expo-secure-store';
import type { WriteWidgetData } from './widgetData.types';

/** On iOS, all apps of the group can read the value. On Android, the widget is part of this app. */
export const writeWidgetData: WriteWidgetData = (group, key, value) => {
  const keychainAccessible = SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY;
  const options = group ? { keychainAccessible, accessGroup: group } : { keychainAccessible };
  SecureStore.setItemAsync(key, JSON.stringify(value ?? null), options).catch(() => {});
};
