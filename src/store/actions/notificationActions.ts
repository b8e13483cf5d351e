import { actionTypes } from '../actionTypes';
import type { NotificationRecord } from '../slices/notifi';
import type { Id } from '../types';
import { bare, type PageDone, withPayload } from './creators';

/** `type` is "processing" or "complete"; `state` tells of a "complete" message: 1 downloading, 2 success, 3 failed. */
export interface OtaProgress {
  machc: string;
  state?: Id;
  type: string;
}

export const getListNotification = withPayload(actionTypes.NOTIFICATION_GET_LIST)<PageDone | undefined>();
export const loadMoreListNotification = withPayload(actionTypes.NOTIFICATION_LOAD_MORE_LIST)<
  PageDone | undefined
>();
export const getListNotificationSuccess = withPayload(actionTypes.NOTIFICATION_GET_LIST_SUCCESS)<{
  content: NotificationRecord[];
  totalPages: number;
}>();
export const getListNotificationFailed = bare(actionTypes.NOTIFICATION_GET_LIST_FAILED);
/** Without a notification all are marked read. */
export const notificationReadNotifi = withPayload(actionTypes.NOTIFICATION_READ_NOTIFI)<
  NotificationRecord | undefined
>();
export const notificationReadNotifiSuccess = withPayload(actionTypes.NOTIFICATION_READ_NOTIFI_SUCCESS)<
  NotificationRecord | undefined
>();
export const notificationReadNotifiFailed = bare(actionTypes.NOTIFICATION_READ_NOTIFI_FAILED);
export const otaNotifycation = withPayload(actionTypes.OTA_NOTIFICATION)<OtaProgress>();
