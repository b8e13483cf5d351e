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

/** What a mode, a speed or a swing of an air conditioner is called. The names in tables and records are codes. */
export function airWord(name: string): string {
  const text = ownRow(TEXTS, name.toLowerCase());
  return text ? deviceText(text) : name;
}
