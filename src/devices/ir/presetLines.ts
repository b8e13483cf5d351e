import type { IrPreset } from '@/store/types';
import { deviceText } from '../deviceTexts';
import { airWord } from '../states/airWords';

/** What a learned command sets on an air conditioner, in words. */
export function presetLines(arrIr?: IrPreset): string[] {
  const { mode = '--', temp = '--', fan = '--', swing = '--' } = arrIr ?? {};
  return [
    `${airWord(mode)} ${temp}˚C`,
    `${deviceText('irFan')}: ${airWord(fan)}`,
    `${deviceText('swing')}: ${airWord(swing)}`,
  ];
}
