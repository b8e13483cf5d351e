import type { OutputAction } from '@/store/automations/outputActions';
import { irV2Title, keysOf, pressAirKey } from './irV2Actions';

test('a key of a remote makes an action also where there was none, and only keys with a code are offered', () => {
  const irData = { length: 4, rule_id: 7, ir_code: { power: 'AA', channel_up: 'BB' } };
  const tv = { devid: 1, type: 'IRV2', irtype: 'IR_TV', irData } as OutputAction;
  const keys = keysOf(tv);
  expect(keys.map(({ id }) => id)).toEqual(['power', 'channel_up']);
  expect(keys[0].execution).toEqual({
    command: 'IrActiveV2',
    params: { irActiveV2: '08010007AA4C' },
    arrIr: { buttonid: 'power' },
  });
  expect([irV2Title(tv, keys[1].execution), irV2Title(tv, '')]).toEqual(['Channel Up', ' ']);
});

test("an air conditioner's keys step through their values and go round", () => {
  const air = { devid: 1, type: 'IRV2', irtype: 'IR_AC' } as OutputAction;
  const on = { command: 'IrActiveV2', params: {}, arrIr: { temp: 30, mode: 6, fan: 10, swing: 1, power: 1 } };
  const after = (key: Parameters<typeof pressAirKey>[0]) => pressAirKey(key, air, on).arrIr;
  expect([after('mode').mode, after('warmer').temp, after('fan').fan, after('swing').swing]).toEqual([
    0, 18, 3, 0,
  ]);
  expect(after('colder')).toEqual({ temp: 29, mode: 6, fan: 10, swing: 1, power: 3 });
  const off = pressAirKey('power', air, on);
  expect([off.arrIr.power, irV2Title(air, off)]).toEqual([0, 'Off']);
});
