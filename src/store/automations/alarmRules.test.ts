import { setStringsLanguage } from '@/strings';
import type { DeviceRecord, RuleRecord } from '../types';
import { type AlarmLevel, createAlarmRule, getArmedDevids, getDisarmingChanges } from './alarmRules';

const rule = (ruleid: string, ...devids: string[]): RuleRecord => ({
  ruleid,
  name: `Alarm ${ruleid}`,
  type: 2,
  security: true,
  in: { logic: 1, devices: devids.map((devid) => ({ devid, cond: 0, states: {} })) },
});

test.each<[string, RuleRecord[], string[], { deletedIds: string[]; changed: string[] }]>([
  [
    'a room that is armed by the alarm of the whole home',
    [rule('home', 'a', 'b', 'c')],
    ['a', 'b'],
    { deletedIds: [], changed: ['home'] },
  ],
  [
    'a room that has a rule of its own',
    [rule('1', 'a', 'b'), rule('2', 'c')],
    ['a', 'b'],
    { deletedIds: ['1'], changed: [] },
  ],
  [
    'a device that is in a rule of its own, a rule of its floor and a rule of the home',
    [rule('device', 'a'), rule('floor', 'b', 'a'), rule('home', 'a', 'b', 'c')],
    ['a'],
    { deletedIds: ['device'], changed: ['floor', 'home'] },
  ],
  [
    'a floor whose rooms were armed one by one',
    [rule('1', 'a'), rule('2', 'b', 'c'), rule('3', 'd')],
    ['a', 'b', 'c'],
    { deletedIds: ['1', '2'], changed: [] },
  ],
  ['a device that is twice in a rule', [rule('1', 'a', 'a')], ['a'], { deletedIds: ['1'], changed: [] }],
  ['a device that is in no rule', [rule('1', 'a')], ['b'], { deletedIds: [], changed: [] }],
  [
    'all devices',
    [rule('1', 'a', 'b'), rule('2', 'b', 'c')],
    ['a', 'b', 'c'],
    { deletedIds: ['1', '2'], changed: [] },
  ],
])('disarming %s deletes or changes the right alarm rules', (_, rules, devids, expected) => {
  const before = structuredClone(rules);
  const { deletedIds, changed } = getDisarmingChanges(rules, devids);
  expect({ deletedIds, changed: changed.map(({ ruleid }) => ruleid) }).toEqual(expected);
  expect(rules).toEqual(before);

  const after = rules
    .filter(({ ruleid }) => !deletedIds.includes(ruleid))
    .map((one) => changed.find(({ ruleid }) => ruleid === one.ruleid) ?? one);
  const stillArmed = [...getArmedDevids(rules)].filter((devid) => !devids.includes(devid));
  expect([...getArmedDevids(after)].sort()).toEqual(stillArmed.sort());
  for (const { ruleid, in: trigger, ...rest } of after)
    expect(before.find((one) => one.ruleid === ruleid)).toMatchObject({
      ...rest,
      in: { logic: trigger?.logic },
    });
});

const door: DeviceRecord = {
  devid: 'door',
  name: 'Front door',
  type: 'SENSOR',
  traits: [{ name: 'ContactAlarm', is_main: true }],
  roomName: 'Hall',
  floorName: 'Ground',
};

test.each<[AlarmLevel, string, string, number]>([
  ['home', 'Alarm-home-Villa', 'Villa: alarm', 1],
  ['floor', 'Alarm-floor-Ground', 'Villa: alarm – Ground', 1],
  ['room', 'Alarm-room-Hall', 'Villa: alarm – Hall', 1],
  ['device', 'Alarm-device-Front door', 'Villa: opened – Front door (Hall, Ground)', 0],
])('creates the rule that arms a %s', (level, name, content, logic) => {
  setStringsLanguage('en');
  const user = { email: '', phone: '+84123' };
  expect(createAlarmRule({ level, devices: [door], homeName: 'Villa', user })).toEqual({
    name,
    shortcut: 0,
    active: 0,
    iconkey: '-1',
    type: 2,
    security: true,
    in: { devices: [{ cond: 0, devid: 'door', states: { ContactAlarm: { csAlarm: true } } }], logic },
    out: {
      devices: [],
      notify: { before: '00', content, email: [], push: ['+84123'], sms: [], notifyTimes: 1, notifyCycle: 1 },
    },
    enable: 1,
  });
});
