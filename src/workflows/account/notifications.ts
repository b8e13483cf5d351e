import { put, select } from 'redux-saga/effects';
import { connection } from '@/connection';
import { showBanner, showFailure } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import * as notificationActions from '@/store/actions/notificationActions';
import type { ActionOf } from '@/store/appAction';
import type { RootState } from '@/store/rootState';
import { getNameHC } from '@/store/services/hubName';
import { commonStrings } from '@/strings';
import { requestAndDispatch } from '../effects';
import { loadPage } from '../pagedList';

const FIRMWARE_BANNER_MS = 4000;

export const loadNotifications = ({
  payload,
}: ActionOf<'NOTIFICATION_GET_LIST' | 'NOTIFICATION_LOAD_MORE_LIST'>) =>
  loadPage({
    list: ({ notifi }) => notifi.notifi,
    request: connection.getListNotifi,
    successAction: notificationActions.getListNotificationSuccess,
    failureAction: notificationActions.getListNotificationFailed,
    onDone: payload,
  });

/** Reloads the notifications when the user returns to the app, because an alarm may have arrived meanwhile. */
export function* reloadAfterReturn({ payload }: ActionOf<'APP_STATE_CHANGE'>) {
  const { authen, notifi }: RootState = yield select();
  if (payload !== 'APP_STATE_FOREGROUND' || !authen.loginSuccess) return;
  // Reloading drops all pages but the first, and with them the place where the user is reading.
  const isReadingOlder = navigation.currentKey() === 'notifi' && notifi.notifi.option.page > 1;
  if (!isReadingOlder) yield put(notificationActions.getListNotification());
}

/**
 * Marks the notification in the payload as read, or all notifications if there is no payload. Shows no error for a
 * single notification, because the app marks it automatically when the user opens it.
 */
export const markRead = ({ payload }: ActionOf<'NOTIFICATION_READ_NOTIFI'>) =>
  requestAndDispatch(
    async () => {
      const response = await connection.readNotifi({ is_read: 1, ids: payload ? [payload.id] : [] });
      if (!payload && !response.success) showFailure(response);
      return response;
    },
    () => notificationActions.notificationReadNotifiSuccess(payload),
    notificationActions.notificationReadNotifiFailed,
  );

export function showFirmwareProgress({ payload }: ActionOf<'OTA_NOTIFICATION'>): void {
  const title = getFirmwareProgress(payload);
  if (title) showBanner(title, { timeDissmiss: FIRMWARE_BANNER_MS });
}

function getFirmwareProgress({ machc, type, state }: notificationActions.OtaProgress): string | undefined {
  if (type === 'processing') return commonStrings.statusHcUpdatingFirmware(getNameHC(machc));
  if (type !== 'complete') return undefined;
  switch (Number(state)) {
    case 1:
      return commonStrings.statusHcUpdateFirmwareDownloading(getNameHC(machc));
    case 2:
      return commonStrings.statusHcUpdateFirmwareSuccess(getNameHC(machc));
    case 3:
      return commonStrings.statusHcUpdateFirmwareFailed(getNameHC(machc));
    default:
      return undefined;
  }
}
