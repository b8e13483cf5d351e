import { commonStrings } from '@/strings';

/** 7 becomes "07". */
export const padTwoDigits = (value: number): string => String(value).padStart(2, '0');

export function getDate() {
  const now = new Date();
  return { day: now.getDate(), month: now.getMonth() + 1, year: now.getFullYear() };
}

export function getTime() {
  const now = new Date();
  return { hour: now.getHours(), minutes: now.getMinutes(), second: now.getSeconds() };
}

export function getDateString() {
  const { day, month, year } = getDate();
  return { day: padTwoDigits(day), month: padTwoDigits(month), year: String(year) };
}

export function getTimeString() {
  const { hour, minutes, second } = getTime();
  return { hour: padTwoDigits(hour), minutes: padTwoDigits(minutes), second: padTwoDigits(second) };
}

/** Formats a time of day as scenes, rules and schedules store it, such as "07:05". */
export function formatTimeOfDay({ hour, minutes }: { hour: number; minutes: number } = getTime()): string {
  return `${padTwoDigits(hour)}:${padTwoDigits(minutes)}`;
}

/** Formats a time in seconds since 1970 as a time of day, such as "9:05 pm". */
export function formatClockTime(seconds: number): string {
  const date = new Date(seconds * 1000);
  const hour = date.getHours();
  const dayPeriod = hour < 12 ? commonStrings.beforeNoon : commonStrings.afterNoon;
  return `${hour % 12 || 12}:${padTwoDigits(date.getMinutes())} ${dayPeriod}`;
}

export const getStringShortTime = (time?: string | null): string => time || '';

interface Duration {
  hours: number;
  minutes: number;
  seconds: number;
}

export const splitSeconds = (total: number): Duration => ({
  hours: Math.trunc(total / 3600),
  minutes: Math.trunc((total % 3600) / 60),
  seconds: total % 60,
});

/** Formats milliseconds as "01:05", or as "01:00:00" from one hour on. */
export function parseTime(ms: number): string {
  if (ms < 0) return `-${parseTime(-ms)}`;
  const { hours, minutes, seconds } = splitSeconds(Math.trunc(ms / 1000));
  return (hours > 0 ? [hours, minutes, seconds] : [minutes, seconds]).map(padTwoDigits).join(':');
}

/** Formats seconds as "45s", or as "05:07s" from one minute on. */
export const formatDelay = (seconds: number): string =>
  `${seconds < 60 ? seconds : parseTime(seconds * 1000)}s`;
