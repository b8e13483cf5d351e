import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { NotificationRecord, NotifiState } from '../slices/notifi';
import { type DayGroup, groupByDay } from './groupByDay';

type NotificationDay = DayGroup<NotificationRecord>;

const notifiSelector = ({ notifi }: RootState) => notifi.notifi;

export const hasNotifiUnRead = createSelector([notifiSelector], ({ data }) =>
  data.some(({ is_read }) => is_read === 0),
);

/** The loaded notifications, grouped by day. */
export const getListNotifiReselect = createSelector(
  [notifiSelector],
  (notifi): Omit<NotifiState['notifi'], 'data'> & { data: NotificationDay[] } => ({
    ...notifi,
    data: groupByDay(notifi.data, ({ created_at }) => Number(created_at)),
  }),
);
