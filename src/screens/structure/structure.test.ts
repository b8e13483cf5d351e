/*
 * Tests the helpers behind the structure screens: QR codes, Z-Wave parameters, groups, and moving
 * or deleting devices. Most cases are tables of input and expected result, with devices built by
 * one small factory. The move test replaces two methods of `connection` with mocks, so it checks
 * what would be sent without sending it.
 */
import { getDeletionQuestion, withAllEndpoints } from '@/cards/deviceManagement/changeDevice';
import { moveDevices } from '@/cards/deviceManagement/moveDevices';
import { connection } from '@/connection';
import type { DeviceRecord } from '@/store/types';
import { canBeGrouped } from './groups/canBeGrouped';
import { parseInstallCode } from './joining/parseInstallCode';
import {
  findParameterError,
  getChangedParameters,
  getReportedParameters,
  withSufficientSize,
} from './zwave/parameters';

/**
 * Builds a switch with the id "a" unless `fields` overrides these. The cast allows records that
 * have just the fields a test needs.
 */
const device = (fields: object) => ({ devid: 'a', type: 'SWITCH', ...fields }) as DeviceRecord;

// "M:" occurs twice in the first code: after "$" it gives `deviceEui`, after "%" the manufacturer.
// In the second code the first part has no label, so the result has no `deviceEui`.
test.each([
  [
    'G$M:00124B$S:83FED3%M:Tavin$D:S2',
    { deviceEui: '00124B', installCodeKey: '83FED3', Manufacture: 'Tavin', Model: 'S2' },
  ],
  ['$00124B$S:83FED3$D:S2', { installCodeKey: '83FED3', Model: 'S2' }],
  ['MAC_02:00:00:00:00:01', undefined],
  ['$M:1$S:2', undefined],
])('reading the QR code "%s" returns %j', (text, code) => expect(parseInstallCode(text)).toEqual(code));

test('only new and changed parameters are sent to a Z-Wave device', () => {
  const reported = getReportedParameters(
    device({ attr: { paramsConfig: { Config_3: 12, 12: 5, Config_4: null } } }),
  );
  // JavaScript lists integer-like keys before other texts, so "12" comes before "Config_3"
  // although it was written later. Config_4 is left out because its value is null.
  expect(reported.map(({ id, value }) => [id, value])).toEqual([
    ['12', '5'],
    ['3', '12'],
  ]);
  const [twelfth, third] = reported;
  const added = { id: '7', size: '2', value: '1', default: '0' };
  // Parameter 12 differs in size alone and isn't sent. Parameter 3 is sent because it is to be
  // reset, and 7 because the device hasn't reported it.
  const entries = [{ ...twelfth, size: '4' }, { ...third, default: '1' }, added];
  expect(getChangedParameters(entries, reported)).toEqual(entries.slice(1));
});

test.each([
  ['12', '-128', undefined],
  ['12', '3600', undefined],
  ['12', '1e3', 'The value must be a whole number'],
  ['1a', '5', 'from 0 to 255'],
  ['256', '5', 'from 0 to 255'],
])('Z-Wave parameter %s with the value %s causes the error: %s', (id, value, expectedMessage) => {
  // The size is 1 byte in every row, yet 3600 is accepted: this check ignores the size, which
  // `withSufficientSize` raises later.
  const message = findParameterError({ id, size: '1', value, default: '0' });
  if (expectedMessage) expect(message).toContain(expectedMessage);
  else expect(message).toBeUndefined();
});

// One byte covers -128 to 255, so 255 fits and -129 needs two. The chosen size is a minimum: 7200
// would fit in 2 bytes but keeps 4. Two bytes end at 65535, so 70000 needs 4.
test.each([
  ['255', '1', '1'],
  ['-129', '1', '2'],
  ['7200', '1', '2'],
  ['7200', '4', '4'],
  ['70000', '2', '4'],
])('the Z-Wave value %s with the chosen size %s is sent with %s bytes', (value, size, expected) =>
  expect(withSufficientSize({ id: '12', size, value, default: '0' }).size).toBe(expected),
);

test.each([
  ['two switches', [{}, { traits: [{ name: 'OnOff', is_main: true }] }], true],
  ['a switch and a light', [{}, { type: 'LIGHT' }], false],
  ['one light', [{ type: 'LIGHT' }], true],
  [
    'lights that dim and lights that change colour',
    ['Brightness', 'ColorSpectrum'].map((name) => ({ type: 'LIGHT', traits: [{ name, is_main: true }] })),
    false,
  ],
])('%s (%j) can form a group: %s', (_, devices, isAllowed) =>
  expect(canBeGrouped(devices.map(device))).toBe(isAllowed),
);

test('moving an infrared remote to another room sends an update for that remote', async () => {
  const result = { success: true, statusCode: 200 };
  const updateDevices = jest.spyOn(connection, 'updateInfoDevices').mockResolvedValue(result);
  const editRemotes = jest.spyOn(connection, 'addOrEditRemote').mockResolvedValue(result);
  await Promise.all(
    moveDevices([device({ type: 'IR' }), device({ type: 'IR', remoteid: 'tv' }), device({})], 3, {}),
  );
  // The outer lists are the calls and their arguments, so this also checks that each method was
  // called exactly once.
  expect(updateDevices.mock.calls).toEqual([[[{ devid: 'a', roomid: 3 }]]]);
  expect(editRemotes.mock.calls).toEqual([[[{ remoteid: 'tv', roomid: 3 }]]]);
});

test('deleting one endpoint of a device deletes all its endpoints', () => {
  // Hall and Porch share both `macdev` and `machc`, so they are endpoints of one device. Attic has
  // the same `macdev` on another hub and must not be deleted with them. Lamp has neither field and
  // stands alone.
  const fields = [
    { name: 'Hall', macdev: 'x', machc: 'hub' },
    { name: 'Porch', macdev: 'x', machc: 'hub' },
    { name: 'Yard', macdev: 'y', machc: 'hub' },
    { name: 'Attic', macdev: 'x', machc: 'second hub' },
    { name: 'Lamp' },
  ];
  const all = fields.map((deviceFields, devid) => device({ ...deviceFields, devid }));
  const [hall, porch, yard, , lamp] = all;
  // Porch brings in Hall, and the result follows the order of `all`, not that of the selection.
  expect(withAllEndpoints([porch, lamp], all)).toEqual([hall, porch, lamp]);
  expect(getDeletionQuestion([porch, lamp], all)).toBe(
    '3 devices will be deleted, also from scenes, rules and schedules:\nHall, Porch, Lamp',
  );
  expect(getDeletionQuestion([yard], all)).toBe(
    'Do you want to delete the device?\nYard will also be removed from scenes, rules and schedules',
  );
});
