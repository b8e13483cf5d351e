import type { IrPreset } from '@/store/types';
import { deviceText } from '../deviceTexts';
import { airWord } from '../states/airWords';

/** Describes the air-conditioner setting of a learned command, in lines of text. */
export function presetLines(arrIr?: IrPreset): string[] {
  const { mode = '--', temp = '--', fan = '--', swing = '--' } = arrIr ?? {};
  return [
    `${airWord(mode)} ${temp}˚C`,
    `${deviceText('irFan')}: ${airWord(fan)}`,
    `${deviceText('swing')}: ${airWord(swing)}`,
  ];
}
