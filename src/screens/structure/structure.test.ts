import { deletionQuestion, withAllEndpoints } from '@/cards/settings/changeDevice';
import { moveDevices } from '@/cards/settings/moveDevices';
import { connection } from '@/connection';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { canBeGrouped } from './groups/canBeGrouped';
import { parseInstallCode } from './joining/parseInstallCode';
import { changedParameters, findParameterError, reportedParameters } from './zwave/parameters';

const device = (fields: object) => ({ devid: 'a', type: 'SWITCH', ...fields }) as DeviceRecord;

test.each([
  [
    'G$M:00124B$S:83FED3%M:Tavin$D:S2',
    { deviceEui: '00124B', installCodeKey: '83FED3', Manufacture: 'Tavin', Model: 'S2' },
  ],
  ['$00124B$S:83FED3$D:S2', { installCodeKey: '83FED3', Model: 'S2' }],
  ['MAC_02:00:00:00:00:01', undefined],
  ['$M:1$S:2', undefined],
])('reads the QR code "%s"', (text, code) => expect(parseInstallCode(text)).toEqual(code));

test('a Z-Wave device is sent only new and changed parameters', () => {
  const reported = reportedParameters(
    device({ attr: { paramsConfig: { Config_3: 12, 12: 5, Config_4: null } } }),
  );
  expect(reported.map(({ id, value }) => [id, value])).toEqual([
    ['12', '5'],
    ['3', '12'],
  ]);
  const [twelfth, third] = reported;
  const added = { id: '7', size: '2', value: '1', default: '0' };
  const entries = [{ ...twelfth, size: '4' }, { ...third, default: '1' }, added];
  expect(changedParameters(entries, reported)).toEqual(entries.slice(1));
});

test.each([
  ['12', '1', '255', undefined],
  ['12', '1', '-128', undefined],
  ['12', '1', '256', 'fits the parameter size'],
  ['12', '2', '-32769', 'fits the parameter size'],
  ['12', '4', '4294967295', undefined],
  ['12', '4', '1e3', 'fits the parameter size'],
  ['1a', '1', '5', 'from 0 to 255'],
  ['256', '1', '5', 'from 0 to 255'],
])('checks parameter %s of %s bytes with the value %s', (id, size, value, fault) => {
  const told = findParameterError({ id, size, value, default: '0' });
  if (fault) expect(told).toContain(fault);
  else expect(told).toBeUndefined();
});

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

test('moving a blaster updates a device, moving a remote updates a remote', async () => {
  const answer = { success: true, statusCode: 200 };
  const updateDevices = jest.spyOn(connection, 'updateInfoDevices').mockResolvedValue(answer);
  const editRemotes = jest.spyOn(connection, 'addOrEditRemote').mockResolvedValue(answer);
  await Promise.all(
    moveDevices([device({ type: 'IR' }), device({ type: 'IR', remoteid: 'tv' }), device({})], 3, {}),
  );
  expect(updateDevices.mock.calls).toEqual([[[{ devid: 'a', roomid: 3 }]]]);
  expect(editRemotes.mock.calls).toEqual([[[{ remoteid: 'tv', roomid: 3 }]]]);
});

test('deleting an endpoint also deletes all others of the device, and the question lists them', () => {
  const fields = [
    { name: 'Hall', macdev: 'x', machc: 'hub' },
    { name: 'Porch', macdev: 'x', machc: 'hub' },
    { name: 'Yard', macdev: 'y', machc: 'hub' },
    { name: 'Attic', macdev: 'x', machc: 'second hub' },
    { name: 'Lamp' },
  ];
  const all = fields.map((own, devid) => device({ ...own, devid }));
  const [hall, porch, yard, , lamp] = all;
  expect(withAllEndpoints([porch, lamp], all)).toEqual([hall, porch, lamp]);
  expect(deletionQuestion([porch, lamp], all)).toBe('3 devices will be deleted:\nHall, Porch, Lamp');
  expect(deletionQuestion([yard], all)).toBe(deviceStrings.confirmDeleteDevice);
});
