/** A device's value as texts, as the older cards take and report it. */
export interface LegacyCardValue {
  state?: string;
  /** "0" is off. */
  level?: string | number;
  unit?: string;
  /** "rr:gg:bb" */
  rgb?: string;
}

export const levelOf = ({ level }: LegacyCardValue): number => Number.parseInt(String(level), 10) || 0;

export const withLevel = (value: LegacyCardValue, level: number): LegacyCardValue => ({
  ...value,
  level: String(level),
  state: level === 0 ? 'off' : 'on',
});
