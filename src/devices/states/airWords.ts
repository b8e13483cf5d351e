import { deviceText, type TextKey } from '../deviceTexts';
import { ownRow } from '../keyTable';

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

/** Returns the translated name of an air conditioner's mode, speed or swing. Tables and records contain codes. */
export function airWord(name: string): string {
  const text = ownRow(TEXTS, name.toLowerCase());
  return text ? deviceText(text) : name;
}
