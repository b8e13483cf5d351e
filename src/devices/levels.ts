import { arrayLevel } from './vocabulary';

const toWhole = (value: unknown) => Number.parseInt(String(value), 10);

/** The first curtain step at or above a level, as its place in `arrayLevel`. */
export function getLevelFromValue(level: unknown): number {
  const whole = toWhole(level);
  const step = arrayLevel.findIndex((stepLevel) => whole <= stepLevel);
  return step < 0 ? arrayLevel.length - 1 : step;
}

export function getValueFromLevel(step: unknown): number | undefined {
  return arrayLevel[toWhole(step)];
}
