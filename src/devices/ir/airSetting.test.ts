import { type AirKey, airKeys, DEFAULT_AIR_SETTING } from './airSetting';

test.each<[AirKey, object, object]>([
  ['on_off', { power: 3 }, { power: 0 }],
  ['on_off', { power: 0 }, { power: 1 }],
  ['mode', { mode: 6 }, { mode: 0, power: 2 }],
  ['mode', { mode: 1 }, { mode: 0, power: 2 }],
  ['temp_up', { temp: 30 }, { temp: 18, power: 3 }],
  ['temp_up', { temp: 31 }, { temp: 18, power: 3 }],
  ['temp_down', { temp: 18 }, { temp: 30, power: 3 }],
  ['fan', { fan: 7 }, { fan: 10, power: 4 }],
  ['fan', { fan: 10 }, { fan: 3, power: 4 }],
  ['swing', { swing: 2 }, { swing: 1, power: 5 }],
])("the button %s of an air conditioner's remote changes the setting %j to %j", (key, before, after) =>
  expect(airKeys[key]({ ...DEFAULT_AIR_SETTING, ...before })).toEqual({
    ...DEFAULT_AIR_SETTING,
    ...before,
    ...after,
  }),
);
