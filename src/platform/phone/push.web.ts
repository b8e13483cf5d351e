import { settings } from '../environment/settings';
import type { NotificationData, Push, PushListeners } from './push.types';

interface Message {
  title?: string;
  body?: string;
  data?: NotificationData;
}

const ID_KEY = 'push_id';
const RETRY_MS = 10_000;

const listeners = new Set<PushListeners>();
let isEnabled = false;
let stream: EventSource | undefined;

/**
 * Receives notifications from the event stream at `settings.pushUrl` while the page is open. The browser's own push
 * isn't used, because it runs over the servers of the browser's vendor. Without the URL or the user's permission, there
 * are no notifications.
 */
export const push: Push = {
  listen(callbacks) {
    listeners.add(callbacks);
    return () => void listeners.delete(callbacks);
  },

  async setSubscription(isOn) {
    isEnabled = isOn;
    if (!isOn) disconnect();
    if (!isOn || !settings.pushUrl || !('Notification' in window)) return true;
    const permission = await Notification.requestPermission();
    if (permission === 'granted' && isEnabled) {
      stream ??= connect();
      push.reportId();
    }
    return permission !== 'denied';
  },

  reportId() {
    if (stream) for (const { onId } of listeners) onId({ userId: getOwnId() });
  },
};

function connect(): EventSource {
  const query = new URLSearchParams({ app: settings.pushAppId, id: getOwnId() });
  const source = new EventSource(`${settings.pushUrl}?${query}`);
  source.onmessage = ({ data }) => showNotification(JSON.parse(data));
  // After a response with an error status, for example while the service restarts, browsers don't try again.
  source.onerror = () => {
    if (source.readyState !== EventSource.CLOSED) return;
    setTimeout(() => {
      if (stream === source) stream = connect();
    }, RETRY_MS);
  };
  return source;
}

function disconnect(): void {
  stream?.close();
  stream = undefined;
}

function showNotification({ title = '', body, data }: Message): void {
  for (const { onReceived } of listeners) onReceived(data);
  try {
    const notification = new Notification(title, { body });
    notification.onclick = () => {
      window.focus();
      notification.close();
      for (const { onOpened } of listeners) onOpened(data);
    };
  } catch (error) {
    // Happens in mobile browsers that show notifications only from a service worker.
    console.warn('The browser shows no notifications', error);
  }
}

function getOwnId(): string {
  const storedId = localStorage.getItem(ID_KEY);
  if (storedId) return storedId;
  const newId = Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('-');
  localStorage.setItem(ID_KEY, newId);
  return newId;
}
