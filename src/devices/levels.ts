import { arrayLevel } from './vocabulary';

/** Parses the whole number at the beginning of a text. */
export const stringToNumber = (text: unknown): number => Number.parseInt(String(text), 10);
export const numberToString = (value: number): string => String(value);

/** Returns the index in `arrayLevel` of the first curtain step at or above a level. */
export function getLevelFromValue(level: unknown): number {
  const whole = stringToNumber(level);
  const step = arrayLevel.findIndex((stepLevel) => whole <= stepLevel);
  return step < 0 ? arrayLevel.length - 1 : step;
}

export function getValueFromLevel(step: unknown): number | undefined {
  return arrayLevel[stringToNumber(step)];
}
