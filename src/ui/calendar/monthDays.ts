/** A date without a time, so that time zones can't shift it. Months count from 1. */
export interface CalendarDay {
  year: number;
  month: number;
  day: number;
}

const DAYS_OF_WEEK = 7;

export const isSameDay = (a: CalendarDay, b: CalendarDay): boolean =>
  a.year === b.year && a.month === b.month && a.day === b.day;

/** Returns a valid day for any numbers: the 32nd of a month becomes a day of the next month. */
export function toCalendarDay(year: number, month: number, day: number): CalendarDay {
  const date = new Date(Date.UTC(year, month - 1, day));
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() };
}

/**
 * The weeks that show a month, from Monday to Sunday, with days of the neighbouring months at both ends. There are
 * always six, so that the calendar keeps its height when the user changes the month.
 */
export function getMonthWeeks({ year, month }: Omit<CalendarDay, 'day'>): CalendarDay[][] {
  const daysBefore = (new Date(Date.UTC(year, month - 1, 1)).getUTCDay() + 6) % DAYS_OF_WEEK;
  return Array.from({ length: 6 }, (_, week) =>
    Array.from({ length: DAYS_OF_WEEK }, (__, weekday) =>
      toCalendarDay(year, month, week * DAYS_OF_WEEK + weekday - daysBefore + 1),
    ),
  );
}
