import { formatDelay, formatTimeOfDay, getDateString, getTimeString, parseTime } from './dateTimeUtils';

test.each([
  [0, '00:00'],
  [999, '00:00'],
  [65_000, '01:05'],
  [3_600_000, '01:00:00'],
  [36_125_000, '10:02:05'],
  [360_000_000, '100:00:00'],
  [-5_000, '-00:05'],
])('%i ms are formatted as %s', (ms, text) => expect(parseTime(ms)).toBe(text));

test.each([
  [0, '0s'],
  [59, '59s'],
  [60, '01:00s'],
  [307, '05:07s'],
  [3723, '01:02:03s'],
])('a delay of %i seconds is formatted as %s', (seconds, text) => expect(formatDelay(seconds)).toBe(text));

test('days, months and hours have two digits', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 5, 0, 7, 9) });
  expect(getDateString()).toEqual({ day: '05', month: '03', year: '2024' });
  expect(getTimeString()).toEqual({ hour: '00', minutes: '07', second: '09' });
  expect(formatTimeOfDay()).toBe('00:07');
});
