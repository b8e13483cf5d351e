import { settings } from '../environment/settings';
import type { NotificationData, Push, PushListeners } from './push.types';

interface Message {
  title?: string;
  body?: string;
  data?: NotificationData;
}

const ID_KEY = 'push_id';

const listeners = new Set<PushListeners>();
let isWanted = false;
let stream: EventSource | undefined;

/**
 * Receives notifications from the event stream at `settings.pushUrl` while the page is open. The browser's own push
 * isn't used, because it runs over the servers of the browser's vendor. Without the URL or the user's permission, there
 * are no notifications.
 */
export const push: Push = {
  listen(heard) {
    listeners.add(heard);
    return () => void listeners.delete(heard);
  },

  async setSubscription(isOn) {
    isWanted = isOn;
    if (!isOn) disconnect();
    if (!isOn || !settings.pushUrl || !('Notification' in window)) return false;
    const permission = await Notification.requestPermission();
    if (permission !== 'granted' || !isWanted) return false;
    stream ??= connect();
    push.reportId();
    return true;
  },

  reportId() {
    if (stream) for (const { onId } of listeners) onId({ userId: ownId() });
  },
};

function connect(): EventSource {
  const query = new URLSearchParams({ app: settings.pushAppId, id: ownId() });
  const source = new EventSource(`${settings.pushUrl}?${query}`);
  source.onmessage = ({ data }) => show(JSON.parse(data));
  return source;
}

function disconnect(): void {
  stream?.close();
  stream = undefined;
}

function show({ title = '', body, data }: Message): void {
  for (const { onReceived } of listeners) onReceived(data);
  try {
    const notification = new Notification(title, { body });
    notification.onclick = () => {
      window.focus();
      notification.close();
      for (const { onOpened } of listeners) onOpened(data);
    };
  } catch (error) {
    // Mobile browsers show notifications only from a service worker.
    console.warn('The browser shows no notifications', error);
  }
}

function ownId(): string {
  const known = localStorage.getItem(ID_KEY);
  if (known) return known;
  const made = Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('-');
  localStorage.setItem(ID_KEY, made);
  return made;
}
