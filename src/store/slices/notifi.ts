import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { parseNotifications } from '../protocol/recordParsers';
import type { Flag, Id } from '../types';
import {
  createPagedLog,
  failPage,
  PAGE_SIZE,
  type PagedLog,
  receivePage,
  requestFirstPage,
  requestNextPage,
} from './pagedLog';

export interface NotificationRecord {
  id: Id;
  is_read?: Flag;
  /** Seconds since 1970. */
  created_at?: number;
  name?: string;
  body?: string;
  /** URLs of pictures. */
  attach?: string[];
}

export interface NotifiState {
  notifi: PagedLog<NotificationRecord, { page: number; size: number }>;
}

const initial: Readonly<NotifiState> = { notifi: createPagedLog({ page: 1, size: PAGE_SIZE }) };

export const notifiReducer = (state = initial, { type, payload }: AppAction): NotifiState => {
  const { notifi } = state;
  switch (type) {
    case actionTypes.LOGOUT:
    case actionTypes.SELECT_HOME:
      return initial;
    case actionTypes.NOTIFICATION_GET_LIST:
      return { ...state, notifi: requestFirstPage(notifi) };
    case actionTypes.NOTIFICATION_LOAD_MORE_LIST:
      return { ...state, notifi: requestNextPage(notifi) };
    case actionTypes.NOTIFICATION_GET_LIST_SUCCESS:
      return {
        ...state,
        notifi: receivePage(notifi, parseNotifications(payload?.content), payload?.totalPages),
      };
    case actionTypes.NOTIFICATION_GET_LIST_FAILED:
      return { ...state, notifi: failPage(notifi) };
    case actionTypes.NOTIFICATION_READ_NOTIFI_SUCCESS: {
      const data = notifi.data.map((entry) =>
        !payload || entry.id === payload.id ? { ...entry, is_read: 1 as const } : entry,
      );
      return { ...state, notifi: { ...notifi, data } };
    }
    default:
      return state;
  }
};
