/*
 * Passes broken records to the parsers and compares the repaired results. A table covers types of
 * the home's configuration, and separate tests cover homes, statuses, notices and the profile.
 */
import { parseConfigRecords, parseHomes, parseNotices, parseProfile, parseStatuses } from './recordParsers';

/**
 * An object in a field that expects text. It can't be converted, unlike a number.
 */
const record = { a: 1 };

// Each row holds a type, a broken record and the expected result. Optional fields that can't be
// converted disappear, while a required name or mac becomes an empty string.
test.each([
  ['rooms', { roomid: 1, name: null }, { roomid: 1, name: '' }],
  ['rooms', { roomid: 1, name: 7, order: '12', sensors: null }, { roomid: 1, name: '7', order: 12 }],
  ['floors', { floorid: 1, name: record, order: 'first' }, { floorid: 1, name: '' }],
  ['groups', { groupid: 1, devices: 'A' }, { groupid: 1, name: '' }],
  ['devices', { devid: 'A', type: null, name: record, attr: 'none' }, { devid: 'A' }],
  [
    'devices',
    { devid: 'A', traits: [null, { name: 'OnOff' }, 'Level'] },
    { devid: 'A', traits: [{ name: 'OnOff' }] },
  ],
  ['devices', { devid: 'A', protected: '1' }, { devid: 'A', protected: 1 }],
  ['remotes', { remoteid: 'R', irCommands: {} }, { remoteid: 'R' }],
  [
    'rules',
    { ruleid: 1, name: 'Night', rooms: null, out: { devices: [null], notify: { push: [null, 'a@b.vn'] } } },
    { ruleid: 1, name: 'Night', out: { devices: [], notify: { push: ['a@b.vn'] } } },
  ],
  ['users', { userid: 7, pin: 1234, email: null, devices: null }, { userid: 7, pin: '1234' }],
  ['hcs', { mac: null, is_connect: 1 }, { mac: '', is_connect: 1 }],
  ['cameras', { camid: 1, name: record, port: 554, device: 'D' }, { camid: 1, name: '', port: '554' }],
] as const)('invalid fields in a record of %s are converted or dropped: %j', (type, broken, expected) => {
  // The last three entries aren't objects, so only the repaired record remains.
  expect(parseConfigRecords(type, [broken, null, 'text', 5])).toEqual([expected]);
});

test('a valid record keeps fields that the app does not know', () => {
  const rule = {
    ruleid: 1,
    name: 'Night',
    in: [],
    out: { devices: [{ devid: 'A' }], HCL: null },
    is_run: null,
  };
  // `toBe` requires the same object, not an equal copy. The empty array in `in` passes because
  // arrays are objects, and the nulls stay because their fields have no parser.
  expect(parseConfigRecords('rules', [rule])[0]).toBe(rule);
});

test('drops invalid homes and hubs from a list of homes', () => {
  expect(parseHomes([{ id: 1, name: null, hcs: [null, { mac: 'M' }] }, null])).toEqual([
    { id: 1, name: '', hcs: [{ mac: 'M' }] },
  ]);
  // An object instead of a list gives an empty list.
  expect(parseHomes({ error: 'busy' })).toEqual([]);
});

test('drops traits without a state', () => {
  const status = { devid: 'A', states: { OnOff: { on: true }, Level: null } };
  expect(parseStatuses([status])).toEqual([{ devid: 'A', states: { OnOff: { on: true } } }]);
});

test('drops or converts invalid fields of notices and of the profile', () => {
  expect(parseNotices([{ type: 'error', content: { text: 'Busy' } }])).toEqual([{ type: 'error' }]);
  // The avatar may be a number or a string, so 3 isn't converted.
  expect(parseProfile({ id: 7, name: null, phone: 84, avatar: 3 })).toEqual({
    id: 7,
    phone: '84',
    avatar: 3,
  });
});
