import {
  AndroidImportance,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getExpoPushTokenAsync,
  getLastNotificationResponse,
  type Notification,
  type NotificationResponse,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { Platform } from 'react-native';
import { createRestartMarker, takeRestartMarker } from '../createRestartMarker';
import { settings } from '../environment/settings';
import { keyValueStore } from '../storage/keyValueStore';
import type { Push, PushListeners } from './push.types';

const listeners = new Set<PushListeners>();
/** Whether the user wants notifications. They may change their mind while the system asks for the permission. */
let isWanted = false;
/** The pending removal of the push token. Until it has finished, Android returns the old token again. */
let end: Promise<unknown> = Promise.resolve();
let token: string | undefined;

const TAPPED = 'RESTARTED_WITH';

const dataOf = ({ request }: Notification) => request.content.data ?? undefined;

/**
 * Stores a tapped notification for the next start. On Android the tap may recreate the app's window. The app then
 * restarts before it can open the notification.
 */
const keepTap = ({ notification }: NotificationResponse) =>
  void keyValueStore.set(TAPPED, createRestartMarker(JSON.stringify(dataOf(notification) ?? {})));

async function openKeptTap({ onOpened }: PushListeners): Promise<void> {
  const data = await takeRestartMarker(TAPPED);
  if (data) onOpened(JSON.parse(data));
}

// Shows notifications even while the app is in the foreground.
const show = { shouldShowBanner: true, shouldShowList: true, shouldPlaySound: true, shouldSetBadge: false };

export const push: Push = {
  listen(heard) {
    setNotificationHandler({ handleNotification: async () => show });
    const opened = ({ notification }: NotificationResponse) => {
      clearLastNotificationResponse();
      heard.onOpened(dataOf(notification));
    };
    const registrations = [
      addNotificationReceivedListener((notification) => heard.onReceived(dataOf(notification))),
      addNotificationResponseReceivedListener(opened),
    ];
    listeners.add(heard);
    // If a tap started the app, it happened before any listener was registered.
    const first = getLastNotificationResponse();
    if (first) opened(first);
    else openKeptTap(heard).catch(() => {});
    return () => {
      listeners.delete(heard);
      for (const registration of registrations) registration.remove();
      addNotificationResponseReceivedListener(keepTap);
    };
  },

  async setSubscription(isOn, name = '') {
    isWanted = isOn;
    try {
      if (!isOn) {
        end = unregisterForNotificationsAsync();
        await end;
        return false;
      }
      // Android asks for the permission only if a notification channel exists.
      if (Platform.OS === 'android')
        await setNotificationChannelAsync('default', { name, importance: AndroidImportance.HIGH });
      const { granted } = await requestPermissionsAsync();
      await end.catch(() => {});
      if (!granted || !isWanted || !settings.pushAppId) return false;
      token = (await getExpoPushTokenAsync({ projectId: settings.pushAppId })).data;
      push.reportId();
      return isWanted;
    } catch (error) {
      // Happens without a network, and on Android phones without Google's services.
      console.warn('No push notifications', error);
      return false;
    }
  },

  reportId() {
    if (token) for (const { onId } of listeners) onId({ userId: token });
  },
};
