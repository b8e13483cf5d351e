import { weeksOf } from './monthDays';

test.each([
  [{ year: 2024, month: 2 }, 5, [2024, 1, 29], [2024, 3, 3]],
  [{ year: 2024, month: 9 }, 6, [2024, 8, 26], [2024, 10, 6]],
  [{ year: 2021, month: 2 }, 4, [2021, 2, 1], [2021, 2, 28]],
])('%j has %i weeks from Monday to Sunday', (month, count, first, last) => {
  const weeks = weeksOf(month);
  const [start, end] = [weeks[0][0], weeks.at(-1)?.at(-1)];
  expect([weeks.length, Object.values(start), Object.values(end ?? {})]).toEqual([count, first, last]);
});
