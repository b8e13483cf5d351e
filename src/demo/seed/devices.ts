/*
 * Turns the description of the house into rooms, device records and initial statuses. Each named
 * device is created once, with an id that follows from its position in DEVICES and from its kind.
 * The room lists then copy that device for each place where it stands and add a name and room.
 * Statuses are made once per device, not per record. The constants build on each other while the
 * module loads, so createPanelInfo must stay above devicesByName, and roomDefault above the room
 * devices.
 */
import { DEVICE_TRAIT, DEVICE_TYPE } from '@/devices';
import { brandConfig } from '@/platform/environment/brand';
import type { DataRecord } from '@/store/slices/mergeRecords';
import type { DeviceInfo, DeviceRecord, DeviceStatus, Id, RoomRecord, States, Trait } from '@/store/types';
import { main, SENSOR_FIELDS, secondary } from '../demoTraits';
import { DEVICES, type DeviceName, LATER_DEVICES, ROOMS } from './house';
import { Util } from './util';

interface Kind {
  /** Part of the device id, which ends with `zwave-<panel>-<number>-<endpoint>`. */
  number: number;
  type: string;
  traits: Trait[];
  model: string;
  iconkey?: string;
  /**
   * Makes the initial states from the second value of the device's entry in DEVICES. What that
   * value means depends on the kind, such as a brightness, a speed or a sensor reading.
   */
  states(value: unknown): States;
}

const { OnOff, Brightness, ColorSpectrum, Speed, StartStop, Level, LockUnlock } = DEVICE_TRAIT;
const { TemperatureControl, Temperature } = DEVICE_TRAIT;

/**
 * Sensors take the numbers from 7 on in the order of SENSOR_FIELDS. Its 11 traits reach 17, and
 * the cooker follows with 18. Reordering SENSOR_FIELDS changes the ids of the sensors, and a
 * twelfth trait would get the cooker's number.
 */
const KINDS: Record<string, Kind> = {
  dimmer: {
    number: 1,
    type: DEVICE_TYPE.LIGHT,
    traits: [secondary(OnOff), main(Brightness, 0, 100)],
    model: 'Dimmer panel',
    iconkey: 'ic-zw-dimmer',
    states: (brightness) => ({ OnOff: { on: true }, Brightness: { brightness } }),
  },
  'colour light': {
    number: 2,
    type: DEVICE_TYPE.LIGHT,
    traits: [secondary(OnOff), secondary(Brightness, 0, 100), main(ColorSpectrum)],
    model: 'RGB panel',
    iconkey: 'color-lens',
    states: (colorSpectrum) => ({ OnOff: { on: false }, ColorSpectrum: { colorSpectrum } }),
  },
  fan: {
    number: 3,
    type: DEVICE_TYPE.FAN,
    traits: [secondary(OnOff), main(Speed, 0, 3)],
    model: 'Fan panel',
    iconkey: 'ic-zw-fan',
    states: (speed) => ({ OnOff: { on: true }, Speed: { speed } }),
  },
  curtain: {
    number: 4,
    type: DEVICE_TYPE.CURTAIN,
    traits: [secondary(OnOff), secondary(StartStop), main(Level, 0, 100)],
    model: 'Curtain panel',
    states: (level) => ({ Level: { level }, OpenClose: { open: false }, StartStop: { start: false } }),
  },
  'door lock': {
    number: 5,
    type: DEVICE_TYPE.DOORLOCK,
    traits: [main(LockUnlock)],
    model: 'Sensor',
    states: (lock) => ({ LockUnlock: { lock } }),
  },
  switch: {
    number: 6,
    type: DEVICE_TYPE.SWITCH,
    traits: [main(OnOff)],
    model: 'Three-gang switch panel',
    // The only kind whose value decides whether it's on. The others with an OnOff state have it
    // fixed.
    states: (on) => ({ OnOff: { on } }),
  },
  ...Object.fromEntries(
    Object.entries(SENSOR_FIELDS).map(([trait, field], index) => [
      trait,
      {
        number: 7 + index,
        type: DEVICE_TYPE.SENSOR,
        traits: [main(trait)],
        model: 'Sensor',
        // For the humidity trait and the value 60, the state under that trait is { humidity: 60 }.
        states: (value: unknown) => ({ [trait]: { [field]: value } }),
      },
    ]),
  ),
  cooker: {
    number: 18,
    type: DEVICE_TYPE.COOKER,
    traits: [main(OnOff), secondary(TemperatureControl, 1, 9), secondary(Temperature, 0, 1000)],
    model: 'Cooker',
    iconkey: 'induction_cooker',
    states: (temperatureControl) => ({
      OnOff: { on: true },
      TemperatureControl: { temperatureControl },
      Temperature: { temperature: 100 },
    }),
  },
};

const FIRST_PANEL = 3969008328;
const GANGS_PER_PANEL = 6;

const deviceId = (hash: string) => `${Util.mac_hc}_${hash}`;

/** The id of a colour light that the demo home's automations still use, although the light is no longer in any room. */
export const MISSING_LIGHT = deviceId(`zwave-${FIRST_PANEL + 1}-2-0`);

const deviceNames = Object.keys(DEVICES) as DeviceName[];
/**
 * The switches must come first in DEVICES, because createDevice takes the first gangCount
 * positions for switches.
 */
const gangCount = deviceNames.filter((name) => DEVICES[name][0] === 'switch').length;

/**
 * Creates a device without its name and room. Six switches share a panel, and every other device has its own panel.
 * Panel numbers may repeat. The device ids are still unique, because they also contain the kind's `number`.
 */
function createDevice(device: DeviceName, index: number): DeviceRecord & DataRecord {
  const [kind, , ownIcon] = DEVICES[device] as [string, unknown, string?];
  // The device's own icon counts only if its kind has none.
  const { number, type, traits, model, iconkey = ownIcon } = KINDS[kind];
  const isGang = index < gangCount;
  // With 27 switches, the last one has index 26 and gets panel FIRST_PANEL + 4 and endpoint 2. The
  // next device, at index 27, gets FIRST_PANEL + 2. Starting at 2 keeps FIRST_PANEL + 1 free for
  // MISSING_LIGHT, whose id no other colour light can then have.
  const panel = FIRST_PANEL + (isGang ? Math.floor(index / GANGS_PER_PANEL) : index - gangCount + 2);
  const endpoint = isGang ? index % GANGS_PER_PANEL : 0;
  const macdev = `zwave-${panel}-${number}`;
  const hash = `${macdev}-${endpoint}`;
  const parentId = hash.replace('zwave-', '');
  // Only endpoint 0 describes the panel, so switches 2 to 6 of a panel have neither attr nor
  // deviceInfo.
  return {
    devid: deviceId(hash),
    hash,
    machc: Util.mac_hc,
    brigde_key: 'zwave',
    macdev,
    parentId,
    type,
    traits,
    ...(iconkey && { iconkey }),
    ...(endpoint === 0 && {
      attr: { securityLevel: 'Non Secure' },
      deviceInfo: createPanelInfo(model, parentId),
    }),
  };
}

const createPanelInfo = (ModelName: string, parentId: string): DeviceInfo & DataRecord => ({
  Manufacturer: brandConfig.isVesk ? 'Vesk Controls' : 'Tavin Controls',
  ModelName,
  ModelNumber: 'ZP-4100',
  applicationVer: '2.50',
  homeId: Util.homeid,
  nodeId: '6',
  numberOfChannels: 4,
  parentId,
  zwaveLibraryType: '3',
  zwaveProtocolVer: '6.02',
});

const devicesByName = new Map(deviceNames.map((name, index) => [name, createDevice(name, index)]));

/**
 * The third room gets roomid_997, and a room on floor 2 gets floorid_998. Inserting a room before
 * others shifts their ids, and the camera and a rule refer to roomid_999 directly.
 */
export const roomDefault: RoomRecord[] = ROOMS.map(({ name, floor }, index) => ({
  roomid: `roomid_${999 - index}`,
  floorid: `floorid_${1000 - floor}`,
  name,
}));

/**
 * Finds the room by name, so names in ROOMS must be unique, and an unknown one leaves roomid
 * undefined. The copy is shallow: records of one device share their traits and deviceInfo.
 */
const createRoomDevice = (room: string, device: DeviceName, name: string = device): DeviceRecord => ({
  ...(devicesByName.get(device) as DeviceRecord),
  name,
  roomid: roomDefault.find((record) => record.name === room)?.roomid,
});

/**
 * Favourites come first in each room and are marked for the demo user. An entry in `devices` can
 * be a pair of device and name, for a device that has another name in that room.
 */
export const roomDevices: DeviceRecord[] = ROOMS.flatMap(({ name: room, favourites = [], devices = [] }) => [
  ...favourites.map((device) => ({
    ...createRoomDevice(room, device),
    shortcut_by_user: { [Util.userid]: 1 as const },
  })),
  ...devices.map((entry) =>
    Array.isArray(entry) ? createRoomDevice(room, ...entry) : createRoomDevice(room, entry),
  ),
]);

/**
 * Kept apart from roomDevices so that demoData can place them after the speakers.
 */
export const laterDevices: DeviceRecord[] = LATER_DEVICES.map(([room, device]) =>
  createRoomDevice(room, device),
);

const createInitialStatus = (devid: Id, kind: string, value: unknown): [Id, DeviceStatus] => [
  devid,
  { devid, status: 1, isOffline: false, states: KINDS[kind].states(value) },
];

/**
 * Keyed by device id, with all devices online. MISSING_LIGHT is added by hand because DEVICES
 * doesn't contain it.
 */
export const initialStatuses: Record<string, DeviceStatus> = Object.fromEntries([
  ...[...devicesByName].map(([name, { devid }]) =>
    createInitialStatus(devid, DEVICES[name][0], DEVICES[name][1]),
  ),
  createInitialStatus(MISSING_LIGHT, 'colour light', 'FF:FF:00'),
]);
