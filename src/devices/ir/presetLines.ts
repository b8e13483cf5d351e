import type { IrPreset } from '@/store/types';
import { deviceText } from '../deviceTexts';
import { airConditionerText } from '../states/airConditionerTexts';

/** Describes the air-conditioner setting of a learned command, in lines of text. */
export function presetLines(arrIr?: IrPreset): string[] {
  const { mode = '--', temp = '--', fan = '--', swing = '--' } = arrIr ?? {};
  return [
    `${airConditionerText(mode)} ${temp}˚C`,
    `${deviceText('irFan')}: ${airConditionerText(fan)}`,
    `${deviceText('swing')}: ${airConditionerText(swing)}`,
  ];
}
