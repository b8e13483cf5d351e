import { getDeviceText, type TextKey } from '../deviceTexts';
import { getOwnValue } from '../keyTable';

const TEXTS: Readonly<Record<string, TextKey>> = {
  off: 'off',
  no: 'off',
  auto: 'airAuto',
  'fan-only': 'airFanOnly',
  fan: 'irFan',
  heat: 'airHeat',
  cool: 'airCool',
  dry: 'airDry',
  low: 'airLow',
  mid: 'airMid',
  high: 'airHigh',
  stop: 'stopTitle',
};

/** Translates a code for an air conditioner's mode, speed or swing, such as "dry". Unknown codes stay unchanged. */
export function getAirConditionerText(name: string): string {
  const text = getOwnValue(TEXTS, name.toLowerCase());
  return text ? getDeviceText(text) : name;
}
