import {
  AndroidImportance,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getExpoPushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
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
/**
 * Whether the app has requested the permission since its start. A second request would follow right after the sign-in,
 * and after two denials Android never shows its dialog again.
 */
let hasAsked = false;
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
        return true;
      }
      // Android asks for the permission only if a notification channel exists.
      if (Platform.OS === 'android')
        await setNotificationChannelAsync('default', { name, importance: AndroidImportance.HIGH });
      const readPermission = hasAsked ? getPermissionsAsync : requestPermissionsAsync;
      hasAsked = true;
      const { granted } = await readPermission();
      register().catch(logFailure);
      return granted;
    } catch (error) {
      logFailure(error);
      return true;
    }
  },

  requestPermission: async () => (await requestPermissionsAsync()).granted,

  reportId() {
    if (token) for (const { onId } of listeners) onId({ userId: token });
  },
};

/**
 * Requests the id under which the cloud sends notifications to this phone. The system provides it even if the user has
 * denied notifications. Alarms then arrive as soon as the user allows them in the system settings.
 */
async function register(): Promise<void> {
  await unregistration.catch(() => {});
  if (!isEnabled || !settings.pushAppId) return;
  token = (await getExpoPushTokenAsync({ projectId: settings.pushAppId })).data;
  push.reportId();
}

/** Requests fail without a network, and on Android phones without Google's services. */
const logFailure = (error: unknown) => console.warn('No push notifications', error);
