import type { IrPreset } from '@/store/types';
import { getDeviceText } from '../deviceTexts';
import { getAirConditionerText } from '../states/airConditionerTexts';

/** Describes the air-conditioner setting of a learned command, in lines of text. */
export function getPresetLines(arrIr?: IrPreset): string[] {
  const { mode = '--', temp = '--', fan = '--', swing = '--' } = arrIr ?? {};
  return [
    `${getAirConditionerText(mode)} ${temp}˚C`,
    `${getDeviceText('irFan')}: ${getAirConditionerText(fan)}`,
    `${getDeviceText('swing')}: ${getAirConditionerText(swing)}`,
  ];
}
