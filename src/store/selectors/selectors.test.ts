import { statusDevicesAct } from '../actions/statusActions';
import type { AppAction } from '../appAction';
import { type RootState, rootReducer } from '../rootState';
import type { DeviceRecord, FloorRecord, RemoteRecord, RoomRecord } from '../types';
import * as backupSelectors from './backupSelectors';
import * as deviceSelectors from './deviceSelectors';
import * as homeConfigSelectors from './homeConfigSelectors';
import * as homeSelectors from './homeSelectors';
import { getCurrentUserInfo } from './memberSelectors';
import * as securitySelectors from './securitySelectors';
import type { SelectOptions } from './selectionModes';

const homeWith = (lists: Record<string, unknown[]>): RootState =>
  Object.entries(lists).reduce<RootState>(
    (state, [type, payload]) =>
      rootReducer(state, { type: `config-${type}`, cmd: 'sync', payload } as AppAction),
    rootReducer(undefined, { type: '' }),
  );

const mainTrait = (name: string) => [{ name: 'OnOff' }, { name, is_main: true }];

const devices: DeviceRecord[] = [
  { devid: 'switch', type: 'SWITCH', roomid: '1', groupid: 'g', traits: mainTrait('OnOff'), protected: 1 },
  { devid: 'lamp', type: 'LIGHT', groupid: 'g', traits: mainTrait('Brightness'), protected: -1 },
  { devid: 'colour', type: 'LIGHT', roomid: -1, traits: mainTrait('ColorSpectrum') },
  { devid: 'door', type: 'SENSOR', roomid: 2, traits: mainTrait('ContactAlarm') },
  { devid: 'heat', type: 'SENSOR', traits: mainTrait('Temperature') },
  { devid: 'battery', type: 'BATTERY', traits: mainTrait('Battery') },
  { devid: 'blaster', type: 'IR' },
  { devid: 'cam', type: 'CAMERA', camid: 1, roomid: '1' },
  { devid: 'cam2', type: 'CAMERA', camid: 2, roomid: '1' },
  { devid: 'speaker', type: 'SPEAKER' },
  { devid: 'slave', type: 'SPEAKER', attr: { isSlave: true } },
  { devid: 4711, type: 'SWITCH', roomid: 2 },
];
const remotes: RemoteRecord[] = [
  { remoteid: 'tv', devid: 'blaster', type: 'IR', irCommands: [{ buttonId: 'tv_power', commandId: 1 }] },
  { remoteid: 'new', devid: 'blaster', type: 'IR', irCommands: [] },
  { remoteid: 'ac', devid: 'blaster', type: 'IRV2', roomid: 2 },
];
const rooms: RoomRecord[] = [
  { roomid: 1, floorid: 10, name: 'Hall' },
  { roomid: '2', floorid: '9', name: 'Kitchen' },
  { roomid: 3, floorid: 8, name: 'Empty' },
];
const floors: FloorRecord[] = [
  { floorid: 10, name: 'Attic', order: 0 },
  { floorid: 9, name: 'Ground', order: 2 },
  { floorid: 8, name: 'Cellar', order: 1 },
];
const state = homeWith({
  devices,
  remotes,
  rooms,
  floors,
  cameras: [{ camid: 1, roomid: '-1' }, { camid: 2 }],
});

const names = (list: DeviceRecord[]) => list.map(({ devid, remoteid }) => remoteid ?? devid);
const devicesWithoutRemotes = [
  'switch',
  'lamp',
  'colour',
  'door',
  'heat',
  'battery',
  'cam',
  'cam2',
  'speaker',
  'slave',
  4711,
];

test('the device list shows the remotes of an IR blaster instead of the blaster', () => {
  expect(names(deviceSelectors.getListDevice(state))).toEqual([...devicesWithoutRemotes, 'tv', 'new', 'ac']);
  expect(names(deviceSelectors.getListRealIr(state))).toEqual(['blaster', 'tv', 'new']);
});

test("a camera's room comes from its camera record if that contains a room", () => {
  const roomOf = (devid: string) => deviceSelectors.detailDeviveSelector(state, { devid })?.roomid;
  expect([roomOf('cam'), roomOf('cam2')]).toEqual(['-1', '1']);
});

test.each([
  ['in a deleted room', { rooms: rooms.slice(0, 1), floors }],
  ['on a deleted floor', { rooms, floors: floors.filter(({ floorid }) => floorid === rooms[0].floorid) }],
])('devices %s are listed as devices without a room', (_place, structure) => {
  const changedHome = homeWith({ devices, remotes, ...structure });
  const offered = names(deviceSelectors.getListDeviceWithOutRoom(changedHome));
  expect(offered).toEqual([
    'lamp',
    'colour',
    'door',
    'heat',
    'battery',
    'speaker',
    'slave',
    4711,
    'tv',
    'new',
    'ac',
  ]);
});

describe('the device picker', () => {
  const chosen = [{ devid: 'lamp' }, { devid: 'blaster', remoteid: 'ac' }];

  test.each<[SelectOptions | undefined, unknown[], unknown[]]>([
    [
      undefined,
      ['lamp', 'colour', 'heat', 'battery', 'cam', 'speaker', 'slave', 'tv', 'new'],
      [...devicesWithoutRemotes, 'tv', 'new', 'ac'],
    ],
    [{ typeSelect: 'ruleSelectDeviceIn' }, [], []],
    [
      { typeSelect: 'ruleSelectDeviceIn', withOutDevice: [] },
      ['lamp', 'heat', 'battery', 'cam'],
      ['switch', 'lamp', 'door', 'heat', 'battery', 'cam', 'cam2', 4711],
    ],
    [
      { typeSelect: 'ruleSelectDeviceOut', withOutDevice: chosen },
      ['colour', 'speaker', 'tv'],
      ['switch', 'colour', 'speaker', 4711, 'tv'],
    ],
    [
      { typeSelect: 'selectProtectedDevices', withOutDevice: [{ devid: '4711' }] },
      ['lamp', 'colour'],
      ['switch', 'lamp', 'colour'],
    ],
    [{ typeSelect: 'group', groupWithDevType: 'LIGHT', withMainTrait: 'Brightness' }, ['lamp'], ['lamp']],
    [{ typeSelect: 'group', withOutGroup: { groupid: 'g' } }, ['colour'], ['switch', 'lamp', 'colour', 4711]],
    [{ typeSelect: 'associantion', onlyDevices: devices.slice(0, 2) }, ['lamp'], ['switch']],
    [{ typeSelect: 'associantion' }, [], []],
  ])('offers the right devices when opened with %j', (options, withoutRoom, inRooms) => {
    expect(names(deviceSelectors.getListDeviceWithOutRoom(state, options))).toEqual(withoutRoom);
    expect(names(deviceSelectors.getListDeviceInRoom(state, options))).toEqual(inRooms);
  });

  test('shows only the rooms and floors of the devices that it offers', () => {
    const placesFor = (options?: SelectOptions) => [
      deviceSelectors.getListRoomHasDeviceSelect(state, options).map(({ name }) => name),
      deviceSelectors.getListFloorHasDeviceSelect(state, options).map(({ name }) => name),
    ];
    expect(placesFor()).toEqual([
      ['Hall', 'Kitchen'],
      ['Ground', 'Attic'],
    ]);
    expect(placesFor({ typeSelect: 'associantion', onlyDevices: [devices[3]] })).toEqual([
      ['Kitchen'],
      ['Ground'],
    ]);
  });
});

test('a Z-Wave endpoint has the device details of its node', () => {
  const node = (machc: string, endpoint: number, fields: object = {}): DeviceRecord => ({
    devid: `${machc}_zwave-01-2-${endpoint}`,
    hash: `zwave-01-2-${endpoint}`,
    macdev: 'zwave-01-2',
    machc,
    brigde_key: 'zwave',
    type: 'SWITCH',
    roomid: 1,
    ...fields,
  });
  const root = { deviceInfo: { ModelName: 'B' }, attr: { paramsConfig: { 1: 2 } } };
  const home = homeWith({
    rooms,
    devices: [
      node('a', 0, { deviceInfo: { ModelName: 'A' } }),
      node('b', 1, { attr: {} }),
      node('b', 0, root),
    ],
  });
  const devid = 'b_zwave-01-2-1';
  expect(deviceSelectors.getDetailRoomDevice(home, { devid })).toMatchObject({
    devid,
    ...root,
    roomName: 'Hall',
  });
  expect(deviceSelectors.getDetailRoomDevice(home, { devid: 'gone' })).toBeUndefined();
});

describe('a status change', () => {
  const report = (devid: string) =>
    statusDevicesAct([{ devid, states: { OnOff: { on: true } }, isOffline: true }]);
  const next = rootReducer(state, report('4711'));

  test('reaches a device whose id is a number', () => {
    const tile = (devid: string | number) => [
      deviceSelectors.statusDeviveSelector(next, { devid }),
      deviceSelectors.checkDeviceOfflineSelector(next, { devid }),
      deviceSelectors.versionStatusDeviveSelector(next, { devid }),
    ];
    expect(tile(4711)).toEqual([{ OnOff: { on: true } }, true, undefined]);
    expect(tile('lamp')).toEqual([undefined, false, -1]);
  });

  test('creates no new objects for lists and other devices', () => {
    const views = (from: RootState) => [
      deviceSelectors.getListDevice(from),
      deviceSelectors.getListDeviceInGroup(from, { group: { groupid: 'g' } }),
      deviceSelectors.getListFloorHasDeviceSelect(from),
      securitySelectors.listDeviceSecuritySelector(from),
      deviceSelectors.getDetailRoomDevice(from, { devid: 'switch' }),
      deviceSelectors.getDetailRoomDevice(from, { devid: 4711 }),
    ];
    const before = views(state);
    views(next).forEach((view, index) => {
      expect(view).toBe(before[index]);
    });
  });
});

test('lists the master hub first, and each hub with the number of its devices', () => {
  const home = homeWith({
    hcs: [{ mac: 'a' }, { mac: 'b', hc_id: 2, is_master: 1 }],
    devices: [
      { devid: 1, hc_id: 2, machc: 'a' },
      { devid: 2, machc: 'a' },
      { devid: 3, machc: 'b' },
    ],
  });
  const hubs = deviceSelectors.getListHcSelector(home);
  expect(hubs.map(({ mac, totalDevices }) => [mac, totalDevices])).toEqual([
    ['b', 2],
    ['a', 1],
  ]);
});

test('the security lists show the room and floor of each device', () => {
  const places = (list: DeviceRecord[]) =>
    list.map(({ devid, roomName, floorName }) => [devid, roomName, floorName]);
  const protectedSwitch = ['switch', 'Hall', 'Attic'];
  expect(places(securitySelectors.listProtectedDevices(state))).toEqual([protectedSwitch]);
  expect(places(securitySelectors.listDeviceSecuritySelector(state))).toEqual([
    protectedSwitch,
    ['door', 'Kitchen', 'Ground'],
  ]);
  const floorless = homeWith({ devices, rooms });
  expect(places(securitySelectors.listProtectedDevices(floorless))).toEqual([['switch', 'Hall', undefined]]);
});

test("the home's PIN comes from its administrator's record", () => {
  const pin = (...users: object[]) => homeConfigSelectors.getPinCode(homeWith({ users }));
  expect(pin({ admin: 0, pin: '4711' }, { admin: '1', pin: '4712' })).toBe('4712');
  expect(pin({ admin: 1, pin: 42 })).toBe('0042');
  expect(pin({ admin: 0, pin: '4711' })).toBe('');
  expect(pin()).toBeUndefined();
});

test.each([
  ['by phone number', { phonenumber: '+15550100', email: 'ben@example.com' }, 'Anna'],
  ['by email address if there is no phone number', { phonenumber: '', email: 'ben@example.com' }, 'Ben'],
  ['only if there is a phone number or an email address', {}, undefined],
])('the signed-in user is found among the members %s', (_case, currentUser, name) => {
  const users = [
    { name: 'Guest' },
    { name: 'Anna', phone: '+15550100' },
    { name: 'Ben', email: 'ben@example.com' },
  ];
  const home = homeWith({ users });
  const { name: found } = getCurrentUserInfo({ ...home, authen: { ...home.authen, currentUser } });
  expect(found).toBe(name);
});

test('finds the selected home by any of its ids', () => {
  const listHome = [{ id: 1, homeid: 9 }, { id: 2 }];
  const select = (current_home_id?: string) =>
    homeSelectors.getCurrentHomeSelected({
      ...state,
      listHome,
      config: { ...state.config, current_home_id },
    });
  expect([select('9'), select('2'), select()]).toEqual([listHome[0], listHome[1], undefined]);
  expect(homeSelectors.getCurrentHomeSelect({ ...state, listHome }, { home_id: '2' })).toBe(listHome[1]);
});

test('the number of rules in a backup does not include alarm rules', () => {
  const rules = [
    { type: 0 },
    { type: '2' },
    { type: 2, security: 1 },
    { type: 1 },
    { type: '3' },
    { type: 3 },
  ];
  const { getTotalRule, getTotalScene, getTotalSchedule } = backupSelectors;
  const home = homeWith({ rules });
  expect([getTotalRule(home), getTotalScene(home), getTotalSchedule(home)]).toEqual([2, 1, 2]);
});

test('selects the alarm rules by their security flag', () => {
  const rules = [{ type: 0 }, { type: 2, security: 1 }, { type: 2 }, { type: 3 }];
  expect(homeConfigSelectors.getListRuleSecurityDeviceSensor(homeWith({ rules }))).toMatchObject([rules[1]]);
});
