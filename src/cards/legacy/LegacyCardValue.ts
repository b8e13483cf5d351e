import { numberToString, stringToNumber } from '@/devices';

/** A device's value as strings, as the older cards take and report it. */
export interface LegacyCardValue {
  state?: string;
  /** "0" is off. */
  level?: string | number;
  unit?: string;
  /** "rr:gg:bb" */
  rgb?: string;
}

export const getLevel = ({ level }: LegacyCardValue): number => stringToNumber(level) || 0;

export const withLevel = (value: LegacyCardValue, level: number): LegacyCardValue => ({
  ...value,
  level: numberToString(level),
  state: level === 0 ? 'off' : 'on',
});
