import { actionTypes } from '../actionTypes';
import type { NotificationRecord } from '../slices/notifi';
import { bare, type PageDone, withPayload } from './creators';

/** `state` tells of a "complete" message: 1 downloading, 2 success, 3 failed. */
export interface OtaProgress {
  machc: string;
  state?: number;
  type: 'processing' | 'complete';
}

export const getListNotification = withPayload<PageDone | undefined>(actionTypes.NOTIFICATION_GET_LIST);
export const loadMoreListNotification = withPayload<PageDone | undefined>(
  actionTypes.NOTIFICATION_LOAD_MORE_LIST,
);
export const getListNotificationSuccess = withPayload<{ content: NotificationRecord[]; totalPages: number }>(
  actionTypes.NOTIFICATION_GET_LIST_SUCCESS,
);
export const getListNotificationFailed = bare(actionTypes.NOTIFICATION_GET_LIST_FAILED);
/** Without a notification all are marked read. */
export const notificationReadNotifi = withPayload<NotificationRecord | undefined>(
  actionTypes.NOTIFICATION_READ_NOTIFI,
);
export const notificationReadNotifiSuccess = withPayload<NotificationRecord | undefined>(
  actionTypes.NOTIFICATION_READ_NOTIFI_SUCCESS,
);
export const notificationReadNotifiFailed = bare(actionTypes.NOTIFICATION_READ_NOTIFI_FAILED);
export const otaNotifycation = withPayload<OtaProgress>(actionTypes.OTA_NOTIFICATION);
