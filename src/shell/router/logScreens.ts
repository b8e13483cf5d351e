import { lazyScreen } from './lazyScreen';

/** What happened in the home, and what the user was told. */
export const logScreens = {
  event: lazyScreen(() => import('@/screens/logs/events/Event').then(({ Event }) => Event)),
  eventSystem: lazyScreen(() => import('@/screens/logs/events/Event').then(({ EventSystem }) => EventSystem)),
  notifi: lazyScreen(() =>
    import('@/screens/logs/notifications/NotificationList').then(({ NotificationList }) => NotificationList),
  ),
};
