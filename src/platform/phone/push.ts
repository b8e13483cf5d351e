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
import { restartMark, takeMark } from '../restartMark';
import { keyValueStore } from '../storage/keyValueStore';
import type { Push, PushListeners } from './push.types';

const listeners = new Set<PushListeners>();
/** The newest wish: the user may decide anew while the permission is asked for. */
let isWanted = false;
/** The end of the phone's token. Android gives the old one out again until then. */
let end: Promise<unknown> = Promise.resolve();
let token: string | undefined;

const TAPPED = 'RESTARTED_WITH';

const dataOf = ({ request }: Notification) => request.content.data ?? undefined;

/** A tap may make Android open a new window, with which the app starts anew: it hears of the tap only then. */
const keepTap = ({ notification }: NotificationResponse) =>
  void keyValueStore.set(TAPPED, restartMark(JSON.stringify(dataOf(notification) ?? {})));

async function openKeptTap({ onOpened }: PushListeners): Promise<void> {
  const data = await takeMark(TAPPED);
  if (data) onOpened(JSON.parse(data));
}

// Also while the app is in front.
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
    // The tap that started the app came before anybody listened.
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
      // Android asks for the permission only when there is a channel to use it for.
      if (Platform.OS === 'android')
        await setNotificationChannelAsync('default', { name, importance: AndroidImportance.HIGH });
      const { granted } = await requestPermissionsAsync();
      await end.catch(() => {});
      if (!granted || !isWanted || !settings.pushAppId) return false;
      token = (await getExpoPushTokenAsync({ projectId: settings.pushAppId })).data;
      push.reportId();
      return isWanted;
    } catch (error) {
      // Without a network, or on a phone without the maker's services.
      console.warn('No push notifications', error);
      return false;
    }
  },

  reportId() {
    if (token) for (const { onId } of listeners) onId({ userId: token });
  },
};
