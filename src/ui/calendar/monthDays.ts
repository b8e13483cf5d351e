/** A day without a time, which no time zone can move. Months count from 1. */
export interface Day {
  year: number;
  month: number;
  day: number;
}

const DAYS_OF_WEEK = 7;

export const isSameDay = (a: Day, b: Day): boolean =>
  a.year === b.year && a.month === b.month && a.day === b.day;

/** A day that need not exist: the 32nd of a month is one of the next. */
export function dayOf(year: number, month: number, day: number): Day {
  const date = new Date(Date.UTC(year, month - 1, day));
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() };
}

/**
 * The six weeks from Monday on that hold any month, with days of its neighbours at both ends. It's always as many, so
 * that a calendar stands still when its month is turned.
 */
export function weeksOf({ year, month }: Omit<Day, 'day'>): Day[][] {
  const before = (new Date(Date.UTC(year, month - 1, 1)).getUTCDay() + 6) % DAYS_OF_WEEK;
  return Array.from({ length: 6 }, (_, week) =>
    Array.from({ length: DAYS_OF_WEEK }, (__, place) =>
      dayOf(year, month, week * DAYS_OF_WEEK + place - before + 1),
    ),
  );
}
