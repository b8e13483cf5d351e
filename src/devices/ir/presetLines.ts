import type { IrPreset } from '@/store/types';

/** What a learned command sets on an air conditioner, in words. */
export function presetLines(arrIr?: IrPreset): string[] {
  const { mode = '--', temp = '--', fan = '--', swing = '--' } = arrIr ?? {};
  return [`${mode} ${temp}˚C`, `FAN ${fan}`, `Swing ${swing}`];
}
