import * as SecureStore from 'expo-secure-store';
import type { WriteWidgetData } from './widgetData.types';

/**
 * On iOS, `group` gives the widget access to the value. On Android the widget is part of this app, so no group is
 * needed.
 */
export const writeWidgetData: WriteWidgetData = (group, key, value) => {
  const keychainAccessible = SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY;
  const options = group ? { keychainAccessible, accessGroup: group } : { keychainAccessible };
  SecureStore.setItemAsync(key, JSON.stringify(value ?? null), options).catch(() => {});
};
