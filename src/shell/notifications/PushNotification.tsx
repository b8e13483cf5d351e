import { useEffect } from 'react';
import { push } from '@/platform/phone/push';
import { addUserIdDevice } from '@/store/actions/pushActions';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { settingStrings } from '@/strings';
import { createNotificationHandler } from './notificationHandler';

/** Connects the app to the push service while it runs. Renders nothing. */
export function PushNotification() {
  const store = useAppStore();
  const isWanted = useAppSelector(({ config }) => config.notify);

  useEffect(() => {
    const follower = createNotificationHandler();
    const stopListening = push.listen({
      onReceived: follower.received,
      onOpened: follower.opened,
      onId({ userId }) {
        if (store.getState().config.notificationDevice.userId !== userId)
          store.dispatch(addUserIdDevice({ userId }));
      },
    });
    push.reportId();
    return () => {
      stopListening();
      follower.stop();
    };
  }, [store]);

  useEffect(() => void push.setSubscription(isWanted, settingStrings.changeNotification), [isWanted]);
  return null;
}
