import { evaluateExpression } from './evaluateExpression';
import { IRV2_ALL_TYPE } from './vocabulary';

/** A remote's entry in the IR code library: a code for each button, or a template for an air conditioner's settings. */
export interface IrCodeSet {
  device_type?: unknown;
  /** Length of a code in bytes. */
  length?: number | string;
  rule_id?: number | string;
  ir_code?: Readonly<Record<string, string | undefined>>;
  cmd_rule?: string;
}

const KINDS_WITH_BUTTON_CODES: readonly unknown[] = [
  IRV2_ALL_TYPE.IR_TV,
  IRV2_ALL_TYPE.IR_FAN,
  IRV2_ALL_TYPE.IR_STB,
];

/** Returns the frame that makes a blaster send the code of a button. */
export function getIrDataCommand(
  kind: unknown,
  codeSet?: IrCodeSet | null,
  code?: string,
): string | undefined {
  if (!KINDS_WITH_BUTTON_CODES.includes(kind) || !code) return undefined;
  const length = Number.parseInt(String(codeSet?.length), 10);
  const ruleId = Number.parseInt(String(codeSet?.rule_id), 10);
  if (Number.isNaN(length + ruleId)) return undefined;
  return `${toHex(length + 4, 2)}01${toHex(ruleId, 4)}${code}4C`;
}

const toHex = (value: number, digits: number) =>
  value.toString(16).toUpperCase().padStart(digits, '0').slice(-digits);

/** Returns the frame for a complete air-conditioner setting, built from the code set's template; "" if that fails. */
export function getIrAcDataCommand(
  template: string | null | undefined,
  power: number,
  mode: number,
  fan: number,
  temp: number,
  swing: number,
): string {
  const filled = String(template ?? '')
    .replace('$_pow', String(power))
    .replace('$_mod', String(mode))
    .replace('$_fa', String(fan))
    .replace('$_tem', String(temp))
    .replace('$_swi', String(swing));
  if (filled.includes('$_')) return '';
  try {
    const frame = evaluateExpression(filled);
    return typeof frame === 'string' || Number.isFinite(frame) ? String(frame) : '';
  } catch {
    return '';
  }
}
