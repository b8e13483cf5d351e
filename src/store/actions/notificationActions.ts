import { actionTypes } from '../actionTypes';
import type { NotificationRecord } from '../slices/notifi';
import type { Id } from '../types';
import { type OnPageLoaded, withoutPayload, withPayload } from './creators';

/**
 * Progress of a hub's firmware update. `type` is "processing" or "complete". In "complete" messages, `state` is 1 for
 * downloading, 2 for success and 3 for failure.
 */
export interface OtaProgress {
  machc: string;
  state?: Id;
  type: string;
}

export const getListNotification = withPayload(actionTypes.NOTIFICATION_GET_LIST)<OnPageLoaded | undefined>();
export const loadMoreListNotification = withPayload(actionTypes.NOTIFICATION_LOAD_MORE_LIST)<
  OnPageLoaded | undefined
>();
export const getListNotificationSuccess = withPayload(actionTypes.NOTIFICATION_GET_LIST_SUCCESS)<{
  content: NotificationRecord[];
  totalPages: number;
}>();
export const getListNotificationFailed = withoutPayload(actionTypes.NOTIFICATION_GET_LIST_FAILED);
/** Marks a notification as read, or all notifications if called without an argument. */
export const notificationReadNotifi = withPayload(actionTypes.NOTIFICATION_READ_NOTIFI)<
  NotificationRecord | undefined
>();
export const notificationReadNotifiSuccess = withPayload(actionTypes.NOTIFICATION_READ_NOTIFI_SUCCESS)<
  NotificationRecord | undefined
>();
export const notificationReadNotifiFailed = withoutPayload(actionTypes.NOTIFICATION_READ_NOTIFI_FAILED);
export const otaNotifycation = withPayload(actionTypes.OTA_NOTIFICATION)<OtaProgress>();
