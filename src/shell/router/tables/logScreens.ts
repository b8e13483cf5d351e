import { Event, EventSystem } from '@/screens/logs/events/Event';
import { NotificationList } from '@/screens/logs/notifications/NotificationList';

/** What happened in the home, and what the user was told. */
export const logScreens = {
  event: () => Event,
  eventSystem: () => EventSystem,
  notifi: () => NotificationList,
};
