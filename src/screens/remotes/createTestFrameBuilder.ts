import {
  airKeys,
  DEFAULT_AIR_SETTING,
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
/** Value of the frame's power field for a press on the mode key. The temperature test keys send it, too. */
const MODE_PRESS_POWER = 2;

/**
 * Returns a function that creates the IR frame of a test key. The function keeps an air conditioner's settings when
 * the user tries the next code set.
 */
export function createTestFrameBuilder(kind: string) {
  let airSetting = DEFAULT_AIR_SETTING;
  return (key: TestKey, codeSet: IrCodeSet): string => {
    if (kind !== IRV2_ALL_TYPE.IR_AC) {
      const code = codeSet.ir_code?.[KEYS_WITH_CODES[kind]?.[key] ?? ''];
      return getIrDataCommand(kind, codeSet, code) ?? '';
    }
    if (!codeSet.cmd_rule) return '';
    const isPower = key === 'power';
    const next = airKeys[AIR_KEYS[key]](airSetting);
    // Keeps the stored power state, which only the power key may change.
    airSetting = isPower ? next : { ...next, power: airSetting.power };
    return getIrAcDataCommand(
      codeSet.cmd_rule,
      isPower ? airSetting.power : MODE_PRESS_POWER,
      airSetting.mode,
      DEFAULT_AIR_SETTING.fan,
      airSetting.temp,
      DEFAULT_AIR_SETTING.swing,
    );
  };
}
