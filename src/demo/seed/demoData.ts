/*
 * Assembles the data that demo mode starts with: accounts, hub, home, floors, camera, devices,
 * rules and statuses. Rooms, devices, speakers and remotes come from the neighbouring modules, and
 * ids from Util tie the parts together. The same objects appear in several places, for example the
 * hubs in hcsDefault, listHomeDefault and defaultHomeConfig. A change made through one of them
 * would therefore show in the others and in later uses of the seed.
 */
import { CONDITION_DEVICE } from '@/devices';
import { brandConfig } from '@/platform/environment/brand';
import { LOGO_PICTURE } from '@/store/packagedPictures';
import type { HomeConfigState } from '@/store/slices/homeConfig';
import type { DataRecord } from '@/store/slices/mergeRecords';
import type {
  CameraRecord,
  DeviceRecord,
  FloorRecord,
  HcRecord,
  HomeRecord,
  HomeUser,
  RuleRecord,
  RuleTrigger,
} from '@/store/types';
import { demoSettings } from '../demoSettings';
import { initialStatuses, laterDevices, MISSING_LIGHT, roomDefault, roomDevices } from './devices';
import { IRDevices } from './remotes';
import { demoSpeakers } from './speakers';
import { Util } from './util';

/** An account of the simulated cloud. A profile update may add other fields. */
export interface DemoAccount {
  /**
   * Optional like the other named fields, so code that reads an account must expect any of them to
   * be missing.
   */
  userid?: string;
  phonenumber?: string;
  email?: string;
  password?: string;
  /**
   * Lets the accounts below carry `admin` and `enable`.
   */
  [field: string]: unknown;
}

/**
 * The first account has 'admin' as its id, phone number and email alike. The second has the id
 * that favourites and the second rule refer to.
 */
const userDefault: DemoAccount[] = [
  {
    userid: 'admin',
    phonenumber: 'admin',
    email: 'admin',
    password: demoSettings.adminPassword,
    admin: 1,
    enable: 1,
  },
  {
    userid: Util.userid,
    phonenumber: Util.phone,
    email: Util.email,
    password: Util.password,
    admin: 1,
    enable: 1,
  },
];

/**
 * The profile of the second account above, whose userid must equal this id. It's also the only
 * entry in the users of defaultHomeConfig.
 */
const userInfoDefault = {
  id: Util.userid,
  name: Util.user_name,
  email: Util.email,
  phone: Util.phone,
  avatar: LOGO_PICTURE,
  pin_code: demoSettings.pinCode,
  created_at: 1540623926,
  updated_at: 1555671601,
  is_active: 1,
  verify_email: 1,
  verify_phone: null,
  voice_active: 1,
  voice_integrated: 0,
  address: null,
  auth_key: null,
};

/**
 * The mac is also the prefix of the Z-Wave device ids and their `machc`, so it has to come from
 * Util here too. The ip appears again in wifi_interface, and both must change together. The casts
 * are there because system_info and wifi_interface fill in only some fields.
 */
const hcsDefault: (HcRecord & DataRecord)[] = [
  {
    mac: Util.mac_hc,
    home_id: Util.homeid,
    is_master: 1,
    is_connect: 1,
    ip: '192.168.0.69',
    fwversion: '1.0.17',
    last_update: '31/01/2019',
    lrn: 'lrn:hub:demo:home',
    timezone: '+07:00',
    network_interface: 'WIFI',
    network_session_config: demoSettings.hubNetworkKey,
    system_info: { macAddr: Util.mac_hc, serial_number: 'HKQ7ZD2MWX94RTB6' } as HcRecord['system_info'],
    wifi_interface: {
      ip: '192.168.0.69',
      netmask: '255.255.255.0',
      gateway: '192.168.0.1',
      dns: '192.168.0.1',
      network_mode: '0',
      timezone: 'GMT+7.00',
      wifi_name: brandConfig.isVesk ? 'Vesk wifi' : 'Tavin wifi',
    } as HcRecord['wifi_interface'],
  },
];

const listHomeDefault: HomeRecord[] = [
  {
    id: Util.homeid,
    name: Util.home_name,
    domain: Util.domain,
    is_admin: 0,
    is_connect: true,
    hcs: hcsDefault,
  },
];

/**
 * Ids count down from 999, so floor n is floorid_(1000 - n). The rooms compute their floorid with
 * the same formula, so a new 4th floor would need floorid_996.
 */
const floorDefault: FloorRecord[] = [
  { floorid: 'floorid_999', name: '1st Floor' },
  { floorid: 'floorid_998', name: '2nd Floor' },
  { floorid: 'floorid_997', name: '3rd Floor' },
];

/**
 * roomid_999 is the first room of the house, because room ids count down from 999 in the order of
 * ROOMS.
 */
const camerasDefault: CameraRecord[] = [
  {
    camid: 'cam1',
    type: '2',
    name: 'Entrance',
    user: 'admin',
    pass: demoSettings.cameraPassword,
    ip: '192.168.0.20',
    port: '554',
    port2: '8000',
    channel: '1',
    main: '0',
    dns: '',
    string: '',
    roomid: 'roomid_999',
  },
];

/**
 * Not unique by devid, since a device in several rooms has a record for each of them. Only devid
 * and roomid together identify a record that has a room.
 */
const devicesDefault: DeviceRecord[] = [...roomDevices, ...demoSpeakers, ...laterDevices];

/**
 * Shows three forms of a rule: one triggered by a device, one without a trigger and one with a
 * schedule, which is disabled and has no actions. The first two act on MISSING_LIGHT, which has an
 * initial status but no record in devicesDefault, so code that looks up a rule's device there must
 * cope with finding none. The second rule sends the same command to it three times.
 */
const rulesDefault: RuleRecord[] = [
  {
    ruleid: 'rule1',
    name: 'Security',
    type: 0,
    enable: 1,
    active: 1,
    shortcut: 1,
    shortcut_by_user: { 23: 0 },
    iconkey: '-1',
    owner_create: 23,
    owner_update: 23,
    in: {
      devices: [{ devid: MISSING_LIGHT, cond: CONDITION_DEVICE.EQUAL, states: { OnOff: { on: true } } }],
    },
    out: {
      devices: [
        { devid: MISSING_LIGHT, delay: 2400, execution: { command: 'OnOff', params: { on: false } } },
      ],
      notify: { push: [], sms: [], email: [], content: '' },
    },
  },
  {
    ruleid: 'rule2',
    name: 'Good Morning',
    type: 1,
    enable: 1,
    active: 1,
    shortcut: 1,
    shortcut_by_user: { [Util.userid]: 1 },
    iconkey: '-1',
    owner_create: Util.userid,
    owner_update: Util.userid,
    roomid: 'roomid_999',
    in: [] as RuleTrigger,
    out: {
      devices: Array.from({ length: 3 }, () => ({
        devid: MISSING_LIGHT,
        delay: 0,
        execution: { command: 'Level', params: { level: 0 } },
      })),
    },
  },
  {
    ruleid: 'rule3',
    name: 'Demo Schedule',
    type: 3,
    enable: 0,
    active: 1,
    shortcut: 1,
    iconkey: '-1',
    in: {
      schedule: {
        starttime: '18:00',
        endtime: '18:00',
        repeat: {
          type: 0,
          date: '1111110',
          abouttime: { after: 0, day: '19', month: '01', year: '2019' },
        },
      },
    },
    out: { devices: [] },
  },
];

/**
 * Refers to the arrays above without copying them. `ircommands` starts empty, although the remotes
 * bring their own irCommands.
 */
const defaultHomeConfig: HomeConfigState = {
  infohc: {},
  versions: {},
  serverversions: {},
  floors: floorDefault,
  rooms: roomDefault,
  groups: [],
  devices: devicesDefault,
  rules: rulesDefault,
  remotes: IRDevices,
  ircommands: [],
  users: [userInfoDefault as HomeUser],
  hcs: hcsDefault,
  cameras: camerasDefault,
};

/** The initial data of demo mode. Copy it before changing anything. */
export const demoData = {
  Util,
  userDefault,
  hcsDefault,
  listHomeDefault,
  userInfoDefault,
  floorDefault,
  roomDefault,
  camerasDefault,
  devicesDefault,
  IRDevices,
  rulesDefault,
  defaultHomeConfig,
  homeStatusDefault: { devices: initialStatuses, rules: [] as unknown[] },
};
