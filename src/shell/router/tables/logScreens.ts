import { Event, EventSystem } from '@/screens/logs/events/Event';
import { NotificationList } from '@/screens/logs/notifications/NotificationList';

/** The screens of the home's events and the user's notifications. */
export const logScreens = {
  event: () => Event,
  eventSystem: () => EventSystem,
  notifi: () => NotificationList,
};
