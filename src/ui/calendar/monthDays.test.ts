import { getMonthWeeks } from './monthDays';

test.each([
  [{ year: 2024, month: 2 }, [2024, 1, 29], [2024, 3, 10]],
  [{ year: 2024, month: 9 }, [2024, 8, 26], [2024, 10, 6]],
  [{ year: 2021, month: 2 }, [2021, 2, 1], [2021, 3, 14]],
])('the calendar page of %j has six weeks from Monday to Sunday', (month, first, last) => {
  const weeks = getMonthWeeks(month);
  const [start, end] = [weeks[0][0], weeks.at(-1)?.at(-1)];
  expect([weeks.length, Object.values(start), Object.values(end ?? {})]).toEqual([6, first, last]);
});
