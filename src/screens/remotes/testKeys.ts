import {
  airKeys,
  FIRST_AIR_SETTING,
  getIrAcDataCommand,
  getIrDataCommand,
  IRV2_ALL_TYPE,
  type IrCodeSet,
} from '@/devices';

export type TestKey = 'power' | 'second' | 'up' | 'down';

const KEYS_WITH_CODES: Readonly<Record<string, Partial<Record<TestKey, string>>>> = {
  [IRV2_ALL_TYPE.IR_TV]: { power: 'power', second: 'mute', up: 'volume_up', down: 'volume_down' },
  [IRV2_ALL_TYPE.IR_STB]: { power: 'power', second: 'mute', up: 'volume_up', down: 'volume_down' },
  [IRV2_ALL_TYPE.IR_FAN]: { power: 'on_off', second: 'speed' },
};
const AIR_KEYS = { power: 'on_off', second: 'mode', up: 'temp_up', down: 'temp_down' } as const;
/** While a code set is tried, every key but the power key passes for the mode key. */
const ANY_CHANGE = 2;

/** Makes the frames of the keys that code sets are tried with. An air conditioner's setting goes on from set to set. */
export function testKeys(kind: string) {
  let air = FIRST_AIR_SETTING;
  return (key: TestKey, codeSet: IrCodeSet): string => {
    if (kind !== IRV2_ALL_TYPE.IR_AC) {
      const code = codeSet.ir_code?.[KEYS_WITH_CODES[kind]?.[key] ?? ''];
      return getIrDataCommand(kind, codeSet, code) ?? '';
    }
    if (!codeSet.cmd_rule) return '';
    const isPower = key === 'power';
    const next = airKeys[AIR_KEYS[key]](air);
    // Only the power key says whether the appliance is on.
    air = isPower ? next : { ...next, power: air.power };
    return getIrAcDataCommand(
      codeSet.cmd_rule,
      isPower ? air.power : ANY_CHANGE,
      air.mode,
      FIRST_AIR_SETTING.fan,
      air.temp,
      FIRST_AIR_SETTING.swing,
    );
  };
}
