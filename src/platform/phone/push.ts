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
import { settings } from '../environment/settings';
import { createRestartMarker, takeRestartMarkerText } from '../restartMarker';
import { keyValueStore } from '../storage/keyValueStore';
import type { Push, PushListeners } from './push.types';

const listeners = new Set<PushListeners>();
/** Whether the user wants notifications. They may change their mind while the system asks for the permission. */
let isEnabled = false;
/** The pending removal of the push token. Until it has finished, Android returns the old token again. */
let unregistration: Promise<unknown> = Promise.resolve();
let token: string | undefined;

const TAP_KEY = 'RESTARTED_WITH';

const getData = ({ request }: Notification) => request.content.data ?? undefined;

/**
 * Stores a tapped notification for the next start. On Android the tap may recreate the app's window. The app then
 * restarts before it can open the notification.
 */
const storeTap = ({ notification }: NotificationResponse) =>
  void keyValueStore.set(TAP_KEY, createRestartMarker(JSON.stringify(getData(notification) ?? {})));

async function openStoredTap({ onOpened }: PushListeners): Promise<void> {
  const data = await takeRestartMarkerText(TAP_KEY);
  if (data) onOpened(JSON.parse(data));
}

// Shows notifications even while the app is in the foreground.
const notificationBehaviour = {
  shouldShowBanner: true,
  shouldShowList: true,
  shouldPlaySound: true,
  shouldSetBadge: false,
};

export const push: Push = {
  listen(callbacks) {
    setNotificationHandler({ handleNotification: async () => notificationBehaviour });
    const handleTap = ({ notification }: NotificationResponse) => {
      clearLastNotificationResponse();
      callbacks.onOpened(getData(notification));
    };
    const registrations = [
      addNotificationReceivedListener((notification) => callbacks.onReceived(getData(notification))),
      addNotificationResponseReceivedListener(handleTap),
    ];
    listeners.add(callbacks);
    // If a tap on a notification started the app, no listener was registered yet, so the tap is looked up here.
    const launchResponse = getLastNotificationResponse();
    if (launchResponse) handleTap(launchResponse);
    else openStoredTap(callbacks).catch(() => {});
    return () => {
      listeners.delete(callbacks);
      for (const registration of registrations) registration.remove();
      addNotificationResponseReceivedListener(storeTap);
    };
  },

  async setSubscription(isOn, name = '') {
    isEnabled = isOn;
    try {
      if (!isOn) {
        unregistration = unregisterForNotificationsAsync();
        await unregistration;
        return false;
      }
      // Android asks for the permission only if a notification channel exists.
      if (Platform.OS === 'android')
        await setNotificationChannelAsync('default', { name, importance: AndroidImportance.HIGH });
      const { granted } = await requestPermissionsAsync();
      await unregistration.catch(() => {});
      if (!granted || !isEnabled || !settings.pushAppId) return false;
      token = (await getExpoPushTokenAsync({ projectId: settings.pushAppId })).data;
      push.reportId();
      return isEnabled;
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
