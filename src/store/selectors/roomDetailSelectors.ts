import { createSelector, weakMapMemoize } from 'reselect';
import { DEVICE_TRAIT, DEVICE_TYPE, isOfferedFor } from '@/devices';
import type { RootState } from '../rootState';
import type { DeviceStatuses } from '../slices/homeStatus';
import type { DeviceRecord, DeviceStatus, Id, RoomRecord, TessoRecord } from '../types';
import { detailDeviveSelector, getListDevice, getStatusDevices } from './deviceSelectors';
import { getListFloorWithOder, roomsSelector } from './homeConfigSelectors';
import {
  type FloorSelectorProps,
  getListDeviceInRoom,
  getRoomIds,
  type RoomSelectorProps,
} from './roomSelectors';
import { getListScene } from './ruleSelectors';

const { SENSOR, BATTERY } = DEVICE_TYPE;

const isDeviceOnOff = (device: DeviceRecord): boolean => isOfferedFor('roomSwitch', device);
const filterSensor = ({ type }: DeviceRecord): boolean => type === SENSOR || type === BATTERY;
const filterWithoutSensor = (device: DeviceRecord): boolean => !filterSensor(device);
const checkDeviceOffline = (device: DeviceRecord, statuses: DeviceStatuses): boolean =>
  !!statuses[device.devid]?.isOffline;

/** Makes a comparator for numbers or strings. Items without a value come last. */
const createComparator =
  <Item>(getValue: (item: Item) => string | number | undefined) =>
  (a: Item, b: Item): number => {
    const [x, y] = [getValue(a), getValue(b)];
    if (x == null || y == null) return Number(x == null) - Number(y == null);
    if (x === y) return 0;
    return x < y ? -1 : Number(x > y);
  };
const compareByOrder = createComparator(({ order }: { order?: number }) => order);
const compareByOrderWithRoom = createComparator(({ orderWithRoom }: DeviceRecord) => orderWithRoom);
const compareByName = createComparator(({ name }: DeviceRecord) => name);

// Rooms and floors that contain something. Empty ones aren't shown.

const getListDeviceHasRoom = createSelector([getListDevice], (devices) =>
  devices.filter(({ roomid }) => roomid),
);

const voiceSpeakers = ({ tesso }: RootState): TessoRecord[] => tesso.tessoList.data;

const getListRoomHasDevice = createSelector(
  [
    roomsSelector,
    getListDeviceHasRoom,
    getListScene,
    ({ homeConfig }: RootState) => homeConfig.cameras,
    voiceSpeakers,
  ],
  (rooms, devices, scenes, cameras, speakers): RoomRecord[] => {
    const used = new Set([
      ...[...devices, ...cameras].map(({ roomid }) => String(roomid)),
      ...speakers.map(({ room_id }) => String(room_id)),
      ...scenes.flatMap(getRoomIds),
    ]);
    return rooms.filter(({ roomid }) => used.has(String(roomid)));
  },
);

export const getListFloorHasDeviceWithOder = createSelector(
  [getListFloorWithOder, getListRoomHasDevice],
  (floors, rooms) => {
    const used = new Set(rooms.map(({ floorid }) => String(floorid)));
    return floors.filter(({ floorid }) => used.has(String(floorid)));
  },
);

export const getRoomsInFloorHasDeviceSelector = createSelector(
  [getListRoomHasDevice, (_state: RootState, { floor }: FloorSelectorProps) => String(floor.floorid)],
  (rooms, floorid) => rooms.filter((room) => String(room.floorid) === floorid).sort(compareByOrder),
);

// Memoized per record, so that a report from one device doesn't create new objects for the others.
const withStatus = weakMapMemoize(
  (device: DeviceRecord, status: DeviceStatus): DeviceRecord => ({ ...device, ...status }) as DeviceRecord,
);
const toDeviceRecord = weakMapMemoize(
  (speaker: TessoRecord): DeviceRecord =>
    ({ ...speaker, type: DEVICE_TYPE.TESSO }) as unknown as DeviceRecord,
);

export const getListStatusDeviceInRoom = createSelector(
  [getListDeviceInRoom, getStatusDevices],
  (devices, statuses) =>
    devices.map((device) => {
      const status = statuses[device.devid];
      return status ? withStatus(device, status) : device;
    }),
);

export const getListDeviceInRoomCanSetScene = createSelector([getListStatusDeviceInRoom], (devices) =>
  devices.filter((device) => isOfferedFor('roomScene', device)),
);

const filterControllable = (devices: DeviceRecord[], statuses: DeviceStatuses): DeviceRecord[] =>
  devices.filter(
    (device) => isDeviceOnOff(device) && device.protected !== 1 && !checkDeviceOffline(device, statuses),
  );
export const getListDeviceCanControlOnOffInRoom = createSelector(
  [getListDeviceInRoom, getStatusDevices],
  filterControllable,
);
export const getListDeviceCanControlOnOffInTheHouse = createSelector(
  [getListDevice, getStatusDevices],
  filterControllable,
);

/** Whether the device is on. Undefined until the device has reported it. */
const isOn = ({ states }: DeviceRecord): boolean | undefined => {
  const onOff = states?.OnOff;
  return onOff && !!onOff.on;
};
const selectOnStates = createSelector([getListStatusDeviceInRoom], (devices) =>
  devices.filter(isDeviceOnOff).map(isOn),
);
export const getStatusAllOnInRoom = (state: RootState, options: RoomSelectorProps): boolean => {
  const states = selectOnStates(state, options);
  return states.length > 0 && states.every((on) => on === true);
};
export const getStatusAllOffInRoom = (state: RootState, options: RoomSelectorProps): boolean =>
  selectOnStates(state, options).every((on) => on === false);

const getListTessoInRoom = createSelector(
  [voiceSpeakers, (_state: RootState, { room }: RoomSelectorProps) => room && String(room.roomid)],
  (speakers, roomid) =>
    roomid === undefined ? speakers : speakers.filter(({ room_id }) => String(room_id) === roomid),
);

const getListDeviceAndCameraInRoom = createSelector(
  [getListDeviceInRoom, getListTessoInRoom],
  (devices, speakers) => [...devices, ...speakers.map((speaker) => toDeviceRecord(speaker))],
);

const getListDeviceAndCameraInRoomWidthOrder = createSelector([getListDeviceAndCameraInRoom], (devices) =>
  [...devices].sort(compareByOrderWithRoom),
);

export const getListDeviceAndCameraInRoomWithoutSensor = createSelector(
  [getListDeviceAndCameraInRoom],
  (devices) => devices.filter(filterWithoutSensor).sort(compareByName).sort(compareByOrderWithRoom),
);

export const getListSensorInRoom = createSelector([getListDeviceAndCameraInRoomWidthOrder], (devices) =>
  devices.filter(filterSensor).sort(compareByName),
);

type Reading = keyof NonNullable<RoomRecord['sensors']>;

const readings: Record<Reading, { trait: string; field: string }> = {
  temp: { trait: DEVICE_TRAIT.Temperature, field: 'temperature' },
  humidity: { trait: DEVICE_TRAIT.Humidity, field: 'humidity' },
  luminance: { trait: DEVICE_TRAIT.Luminance, field: 'lux' },
};

export const getListSensorShowInRoom = createSelector([getListStatusDeviceInRoom], (devices) => {
  const sensorsOf = (reading: Reading) =>
    devices.filter(
      ({ type, traits }) =>
        type === SENSOR && traits?.find(({ is_main }) => is_main)?.name === readings[reading].trait,
    );
  return {
    temp: sensorsOf('temp'),
    humidity: sensorsOf('humidity'),
    luminance: sensorsOf('luminance'),
  };
});

export type RoomDetail = RoomRecord & Partial<Record<Reading, number>>;

/** Returns the room with the readings of its chosen sensors. The object is new on every call, so compare its fields. */
export function getRoomDetail(
  state: RootState,
  { room }: { room: Pick<RoomRecord, 'roomid'> },
): RoomDetail | undefined {
  const found = roomsSelector(state).find(({ roomid }) => roomid === room.roomid);
  return (
    found && {
      ...found,
      temp: getReading(state, found, 'temp'),
      humidity: getReading(state, found, 'humidity'),
      luminance: getReading(state, found, 'luminance'),
    }
  );
}

function getReading(state: RootState, { roomid, sensors }: RoomRecord, reading: Reading): number | undefined {
  const devid: Id | undefined = sensors?.[reading];
  // If the sensor has been moved to another room, its reading isn't this room's.
  if (!devid || detailDeviveSelector(state, { devid })?.roomid !== roomid) return undefined;
  const { trait, field } = readings[reading];
  // An offline sensor may only be asleep, so its last reading still counts.
  return getStatusDevices(state)[devid]?.states?.[trait]?.[field] as number | undefined;
}
