/*
 * Pins the counts and cross-references of the seed data, so that a changed house or device kind
 * shows up as a changed number. devicesDefault has one record for each place of a device, which is
 * why the tests count records and distinct ids separately. The last test checks the demo token
 * against the same user id.
 */
import { jwtDecode } from 'jwt-decode';
import type { DeviceRecord } from '@/store/types';
import { demoSettings } from '../demoSettings';
import { demoData } from './demoData';

const { devicesDefault, roomDefault, floorDefault, homeStatusDefault, IRDevices, Util } = demoData;

const distinct = (values: unknown[]) => new Set(values).size;
const recordsOf = (devid: unknown) => devicesDefault.filter((device) => device.devid === devid);

// The numbers depend on each other. Of the 57 ids, the 4 speakers have no status, while a light
// without a record has one, which gives 54. The 103 records are 46 more than the ids, spread over
// the 23 devices that recur.
test('the demo home has the expected numbers of floors, rooms and devices', () => {
  const ids = [...new Set(devicesDefault.map(({ devid }) => devid))];
  const recurring = ids.map((id) => recordsOf(id).length).filter((count) => count > 1);
  // A hash that ends in -0 belongs to the first endpoint of a panel, the only one with deviceInfo.
  const isFirstEndpoint = ({ hash, brigde_key }: DeviceRecord) =>
    brigde_key === 'zwave' && String(hash).endsWith('-0');
  // 18 records with 18 distinct ids mean that no device is a favourite in two rooms.
  const favourites = devicesDefault.filter((device) => device.shortcut_by_user?.[Util.userid] === 1);

  expect({
    floors: floorDefault.length,
    rooms: roomDefault.length,
    roomsByFloor: floorDefault.map(({ floorid }) => roomDefault.filter((r) => r.floorid === floorid).length),
    roomsWithDevices: distinct(devicesDefault.flatMap(({ roomid = [] }) => roomid)),
    records: devicesDefault.length,
    ids: ids.length,
    recurring: [recurring.length, Math.min(...recurring), Math.max(...recurring)],
    firstEndpoints: devicesDefault.filter(isFirstEndpoint).length,
    favourites: [favourites.length, distinct(favourites.map(({ devid }) => devid))],
    statuses: Object.keys(homeStatusDefault.devices).length,
    icons: distinct(devicesDefault.filter(({ type }) => type === 'SWITCH').map(({ iconkey }) => iconkey)),
  }).toEqual({
    floors: 3,
    rooms: 27,
    roomsByFloor: [16, 10, 1],
    roomsWithDevices: 21,
    records: 103,
    ids: 57,
    recurring: [23, 2, 11],
    firstEndpoints: 43,
    favourites: [18, 18],
    statuses: 54,
    icons: 20,
  });
  for (const device of devicesDefault.filter(({ brigde_key }) => brigde_key === 'zwave'))
    expect('deviceInfo' in device).toBe(isFirstEndpoint(device));
});

// The columns add up to the totals above, 103 records and 57 devices, so a new device changes both
// tests.
test.each([
  ['SWITCH', 62, 27],
  ['LIGHT', 13, 6],
  ['FAN', 7, 5],
  ['CURTAIN', 4, 2],
  ['DOORLOCK', 1, 1],
  ['SENSOR', 11, 11],
  ['COOKER', 1, 1],
  ['SPEAKER', 4, 4],
])('the device type %s has %i records for %i devices', (type, records, devices) => {
  const ofType = devicesDefault.filter((device) => device.type === type);
  expect([ofType.length, distinct(ofType.map(({ devid }) => devid))]).toEqual([records, devices]);
});

test('no room contains a device twice', () => {
  const inRooms = devicesDefault.filter(({ roomid }) => roomid);
  expect(distinct(inRooms.map(({ devid, roomid }) => `${devid} ${roomid}`))).toBe(inRooms.length);
  // Records of one device may differ in name and room, but not in what it is. JSON text is
  // compared because a Set would treat equal trait arrays as different.
  for (const { devid } of devicesDefault)
    expect(
      distinct(recordsOf(devid).map(({ type, traits, hash }) => JSON.stringify([type, traits, hash]))),
    ).toBe(1);
});

test('15 switches of the demo home are on at the start', () => {
  const { devices } = homeStatusDefault;
  // A set, because a switch in several rooms has several records but counts once.
  const switches = new Set(devicesDefault.filter(({ type }) => type === 'SWITCH').map(({ devid }) => devid));
  // A switch without a status throws here, so the test also covers missing statuses.
  expect([...switches].filter((devid) => devices[devid].states?.OnOff.on)).toHaveLength(15);
  expect(devicesDefault.filter(({ devid }) => !devices[devid]).map(({ type }) => type)).toEqual(
    Array(4).fill('SPEAKER'),
  );
});

test('the remotes are in rooms of the home and have all their buttons', () => {
  // A room id that doesn't exist gives undefined and so fails the comparison below.
  const rooms = IRDevices.map(({ roomid }) => roomDefault.find((room) => room.roomid === roomid)?.name);
  expect(rooms).toEqual(['Living Room', 'Lounge', 'Office', "Emma's Bedroom", 'Study']);
  expect(IRDevices[0].irCommands).toHaveLength(26);
  expect(IRDevices[1].irCommands).toHaveLength(8);
});

test("the demo token contains the demo user's id and stays valid for decades", () => {
  // jwtDecode reads the content without checking the signature. The default of 0 makes a token
  // without an expiry fail the last check.
  const { exp = 0, user_info } = jwtDecode<{ exp?: number; user_info: { id: string } }>(demoSettings.token);
  // Shows whether a piece of the joined token was lost or cut.
  expect(demoSettings.token).toHaveLength(366);
  expect(user_info.id).toBe(Util.userid);
  // exp counts seconds and Date.parse milliseconds, hence the division.
  expect(exp).toBeGreaterThan(Date.parse('2090-01-01') / 1000);
});
