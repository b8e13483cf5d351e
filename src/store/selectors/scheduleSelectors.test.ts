import { configureStore } from '../configureStore';
import type { DeviceRecord, RuleRecord } from '../types';
import {
  getListFloorHasSchedule,
  getListRoomHasSchedule,
  getListScheduleFullInfoDevice,
  getListScheduleOfDevice,
  getListScheduleOfDeviceWithInfo,
  getScheduledDevices,
  listDeviceCanSetSchedule,
} from './scheduleSelectors';

const onOff = (on: boolean) => ({ command: 'OnOff', params: { on } });
const schedule = (ruleid: number, endtime: string, output: object): RuleRecord => ({
  ruleid,
  name: '',
  type: 3,
  in: { schedule: { endtime } },
  out: { devices: [output as DeviceRecord] },
});
const traits = [{ name: 'OnOff', is_main: true }];
const home = {
  floors: [
    { floorid: 1, name: 'Ground' },
    { floorid: 2, name: 'Attic' },
  ],
  rooms: [
    { roomid: 1, floorid: 1, name: 'Hall' },
    { roomid: 2, floorid: 2, name: 'Loft' },
  ],
  devices: [
    { devid: 'lamp', type: 'SWITCH', name: 'Lamp', roomid: 1, traits },
    { devid: 'stove', type: 'COOKER', roomid: 2, traits },
    { devid: 'broken', type: 'FAN' },
  ],
  remotes: ['tv', 'radio'].map((remoteid) => ({ devid: 'box', remoteid, type: 'IRV2' })),
  rules: [
    schedule(1, '18:30', { devid: 'lamp', execution: onOff(true) }),
    schedule(2, '07:10', { devid: 'lamp', execution: onOff(false) }),
    schedule(3, '06:59', { devid: 'gone', execution: onOff(false) }),
    schedule(4, '07:00', { devid: 'box', remoteid: 'tv' }),
  ],
};

test('lists schedules by time of day', () => {
  const store = configureStore(function* () {});
  for (const [type, payload] of Object.entries(home)) {
    store.dispatch({ type: `config-${type}`, cmd: 'sync', payload } as Parameters<typeof store.dispatch>[0]);
  }
  const state = store.getState();
  const before = JSON.stringify(state.homeConfig);

  const ids = (schedules: RuleRecord[]) => schedules.map(({ ruleid }) => ruleid);
  expect(ids(getListScheduleFullInfoDevice(state))).toEqual([3, 4, 2, 1]);
  const [morning] = getListScheduleOfDeviceWithInfo(state, { devid: 'lamp' });
  expect(morning.out?.devices?.[0]).toMatchObject({ name: 'Lamp', states: { OnOff: { on: false } } });
  expect(ids(getListScheduleOfDeviceWithInfo(state, { devid: 'box', remoteid: 'radio' }))).toEqual([]);
  expect(ids(getListScheduleOfDeviceWithInfo(state, { devid: 'box', remoteid: 'tv' }))).toEqual([4]);

  const asStored = getListScheduleOfDevice(state, { devid: 'lamp' });
  expect(asStored.map((one) => state.homeConfig.rules.indexOf(one))).toEqual([0, 1]);
  expect(getListScheduleOfDevice(state)).toEqual([]);

  expect(getScheduledDevices(state).filter(({ devid }) => devid === 'lamp')).toHaveLength(1);
  expect(getListRoomHasSchedule(state).map(({ name }) => name)).toEqual(['Hall']);
  expect(getListFloorHasSchedule(state).map(({ name }) => name)).toEqual(['Ground']);
  expect(listDeviceCanSetSchedule(state).map(({ devid, remoteid }) => remoteid ?? devid)).toEqual([
    'lamp',
    'tv',
    'radio',
  ]);
  expect(JSON.stringify(state.homeConfig)).toBe(before);
});
