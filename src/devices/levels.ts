import { arrayLevel } from './vocabulary';

/** Parses the whole number at the beginning of a text. */
export const stringToNumber = (text: unknown): number => Number.parseInt(String(text), 10);
export const numberToString = (value: number): string => String(value);

/** Returns an index in `arrayLevel`, rounding the curtain's level up: 20 gives 2, because `arrayLevel[2]` is 33. */
export function getLevelFromValue(level: unknown): number {
  const whole = stringToNumber(level);
  const step = arrayLevel.findIndex((stepLevel) => whole <= stepLevel);
  return step < 0 ? arrayLevel.length - 1 : step;
}

export function getValueFromLevel(step: unknown): number | undefined {
  return arrayLevel[stringToNumber(step)];
}
