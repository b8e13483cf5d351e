import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { NotificationRecord, NotifiState } from '../slices/notifi';

export interface NotificationDay {
  /** "31-12-2024", in the phone's own time. */
  date: string;
  data: NotificationRecord[];
}

const notifiSelector = ({ notifi }: RootState) => notifi.notifi;

export const hasNotifiUnRead = createSelector([notifiSelector], ({ data }) =>
  data.some(({ is_read }) => is_read === 0),
);

/** The loaded notifications, day by day. */
export const getListNotifiReselect = createSelector(
  [notifiSelector],
  (notifi): Omit<NotifiState['notifi'], 'data'> & { data: NotificationDay[] } => {
    const days = new Map<string, NotificationRecord[]>();
    for (const entry of notifi.data) {
      const date = dayOf(Number(entry.created_at));
      const day = days.get(date);
      if (day) day.push(entry);
      else days.set(date, [entry]);
    }
    return { ...notifi, data: [...days].map(([date, data]) => ({ date, data })) };
  },
);

function dayOf(seconds: number): string {
  const date = new Date(seconds * 1000);
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return [twoDigits(date.getDate()), twoDigits(date.getMonth() + 1), date.getFullYear()].join('-');
}
