import { useEffect, useRef } from 'react';
import { explainDeniedPermission } from '@/handles/explainDeniedPermission';
import { push } from '@/platform/phone/push';
import { addUserIdDevice } from '@/store/actions/pushActions';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { commonStrings, settingStrings } from '@/strings';
import { createNotificationHandler } from './notificationHandler';

/** Connects the app to the push service while it runs. Renders nothing. */
export function PushNotification() {
  const store = useAppStore();
  const isEnabled = useAppSelector(({ config }) => config.notify);

  useEffect(() => {
    const handler = createNotificationHandler();
    const stopListening = push.listen({
      onReceived: handler.received,
      onOpened: handler.opened,
      onId({ userId }) {
        if (store.getState().config.notificationDevice.userId !== userId)
          store.dispatch(addUserIdDevice({ userId }));
      },
    });
    push.reportId();
    return () => {
      stopListening();
      handler.stop();
    };
  }, [store]);

  const wasEnabled = useRef(isEnabled);
  useEffect(() => {
    const isSwitchedOn = isEnabled && !wasEnabled.current;
    wasEnabled.current = isEnabled;
    void push.setSubscription(isEnabled, settingStrings.changeNotification).then((isAllowed) => {
      if (isSwitchedOn && !isAllowed) explainDeniedPermission(commonStrings.permissionsNotification);
    });
  }, [isEnabled]);
  return null;
}
