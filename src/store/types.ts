import type { CameraConfig } from './protocol/cameraConfig';

/**
 * Records as the cloud and the hubs deliver them. They may carry more fields than those named here, and peers
 * mix numbers with texts of digits, so ids and flags stay as they came.
 */

export type Id = string | number;
export type Flag = 0 | 1 | '0' | '1' | boolean;

/** A device's capability. */
export interface Trait {
  name: string;
  is_main?: boolean;
  min?: number;
  max?: number;
}

/** Trait name to that trait's fields, for example `{ OnOff: { on: true } }`. */
export type States = Record<string, Record<string, unknown>>;

export interface DeviceCommand {
  command: string;
  params: Record<string, unknown>;
}

/** One control step or an ordered list of them. */
export type Execution = DeviceCommand | DeviceCommand[];

export interface DeviceRecord {
  /** Text from hubs; a number for devices that the demo hub joined. */
  devid: Id;
  /** The device's id inside its hub; speakers name each other by it. */
  hash?: string;
  machc?: string;
  hc_id?: Id;
  /** The radio or bridge, such as "zwave", "zigbee", "speaker", "camera" or "irwifi". */
  brigde_key?: string;
  /** The physical device that the endpoint belongs to. */
  macdev?: string;
  type: string;
  traits?: Trait[];
  name?: string;
  iconkey?: string;
  real_type?: string;
  /** "-1" or absent: in no room. The same holds for the group. */
  roomid?: Id;
  groupid?: Id;
  /** 1 protected and armed, 0 protected and disarmed, else not protected. */
  protected?: number;
  deviceInfo?: DeviceInfo;
  attr?: DeviceAttributes;
  /** The settings of a camera. */
  config?: CameraConfig;
  shortcut?: Flag;
  shortcut_by_user?: Record<string, Flag>;
  orderWithRoom?: number;
  /** For a camera or an IR remote that a list shows among the devices. */
  camid?: Id;
  remoteid?: Id;
  irtype?: Id;
  irCommands?: IrCommand[];
  stateAcIr?: StateAcIr;
  irData?: IrData;
  /** "CAMERA" for a camera's own record in a list of devices. */
  typeDevice?: string;
  /** Where the device is and what it reports, as some selectors add it. */
  roomName?: string;
  floorid?: Id;
  floorName?: string;
  states?: States;
  isOffline?: boolean;
  /** For a voice speaker in a list of devices. */
  is_connect?: Flag;
}

/** What the hub knows of the product. */
export interface DeviceInfo {
  Manufacturer?: string;
  ModelName?: string;
  ModelNumber?: string;
  applicationVer?: Id;
  mcuApplicationVer?: Id;
  zwaveLibraryType?: Id;
  /** The Z-Wave parameters that can be set. */
  supportConf?: unknown[] | string;
}

/** What depends on the device's bridge. */
export interface DeviceAttributes {
  /** Z-Wave. */
  securityLevel?: string;
  /** Parameter number to value. */
  paramsConfig?: Record<string, unknown>;
  paramAssociation?: { AssociationGroup?: AssociationGroup[] };
  speakerInformation?: SpeakerInformation;
  /** The speakers that follow this one. */
  slaveList?: { slave_list?: SlaveSpeaker[] };
  isSlave?: boolean;
  /** IR blaster: where it is on the home's network. */
  ip?: string;
  port?: number;
  mac?: string;
}

/** What a speaker tells of itself. */
interface SpeakerInformation {
  DeviceName?: string;
  /** Its addresses by Wi-Fi and by cable. */
  apcli0?: string;
  eth2?: string;
  mac?: string;
  essid?: string;
  uuid?: string;
}

/** Devices that a Z-Wave device tells directly what it does. */
export interface AssociationGroup {
  id: Id;
  /** How many it can hold. */
  maxNode?: Id;
  /** The members by their `hash`. Not all have to be devices of the home. */
  hashMember?: string[];
}

export interface SlaveSpeaker {
  ip: string;
  name?: string;
  hash?: string;
  uuid?: string;
  /** From 0 to 100. */
  volume?: Id;
  mute?: Id;
  channel?: Id;
  battery?: Id;
  ssid?: string;
  mask?: Id;
  version?: string;
}

export interface DeviceStatus {
  devid?: Id;
  status?: number | string;
  states?: States;
  isOffline?: boolean;
  /** Grows when a device was refreshed without new states. */
  version?: number;
}

export interface FloorRecord {
  floorid: Id;
  name: string;
  /** From 1; a floor that was never moved has none. */
  order?: number;
}

export interface RoomRecord {
  roomid: Id;
  floorid?: Id;
  name: string;
  image?: string;
  order?: number;
  /** The device whose reading the room shows, by kind of reading. */
  sensors?: { temp?: Id; humidity?: Id; luminance?: Id };
}

export interface GroupRecord {
  groupid: Id;
  name: string;
  enable?: Flag;
  /** The members' type, their capabilities and their ids, where a hub reports them. */
  deviceType?: string;
  traits?: Trait[];
  devices?: Id[];
}

/** Rules (type 0), scenes (1), security rules (2) and schedules (3). */
export interface RuleRecord {
  ruleid: Id;
  name: string;
  type: number | string;
  enable?: Flag;
  active?: Flag;
  security?: unknown;
  shortcut?: Flag;
  shortcut_by_user?: Record<string, Flag>;
  iconkey?: string;
  rooms?: Id[];
  roomid?: Id | null;
  /** Members, whom the hub notes down. */
  owner_create?: Id;
  owner_update?: Id;
  /** What sets the rule off. Some homes carry an empty list here. */
  in?: RuleTrigger;
  out?: RuleOutput;
}

export interface RuleTrigger {
  /** 0: all devices have to meet their conditions; 1: one is enough. */
  logic?: number | null;
  devices?: RuleInput[];
  schedule?: TimerWindow;
}

export interface RuleInput {
  devid: Id;
  /** A value of `CONDITION_DEVICE`. */
  cond?: number;
  states?: States;
}

/** Times of day read "07:05". Scenes and schedules run at the first one, rules hold between the two. */
export interface TimerWindow {
  starttime?: string;
  endtime?: string;
  repeat?: RepeatSpec;
}

export interface RepeatSpec {
  /** 0: on days of the week; 1: every day from a first day on, for a number of days. */
  type?: Id;
  /** Seven characters from Monday to Sunday, "1" for a chosen day. */
  date?: string;
  abouttime?: { day?: string; month?: string; year?: string; after?: Id };
}

export interface RuleNotify {
  /** Members by their e-mail, or by their phone number. */
  push?: string[];
  email?: string[];
  sms?: string[];
  smsDuvo?: string[];
  callDuvo?: string[];
  content?: string;
  notifyTimes?: number | null;
  /** Seconds. */
  notifyCycle?: number | null;
  /** Minutes. */
  before?: Id | null;
  notify_disabled?: Flag;
}

export interface RuleOutput {
  devices?: OutputDevice[];
  scenes?: SceneOutputRef[];
  notify?: RuleNotify;
}

export interface SceneOutputRef {
  ruleid: Id;
  /** Seconds. */
  delay?: number;
}

export interface OutputDevice {
  devid: Id;
  remoteid?: Id;
  delay?: number;
  /** Empty for a remote whose codes have no such key. */
  execution?: Execution | '';
}

export interface RemoteRecord extends Omit<DeviceRecord, 'type'> {
  remoteid: Id;
  /** The blaster that sends this remote's codes. Its other fields are copied from there. */
  devid: Id;
  /** "IR": the user teaches each key; "IRV2": a code set of the library. */
  type?: string;
  owner_create?: Id;
  owner_update?: Id;
}

/** A key that the user has taught. */
export interface IrCommand {
  buttonId: string;
  /** What the hub calls the learned code. */
  commandId: Id;
  /** What a preset key of an air conditioner sets. */
  arrIr?: IrPreset;
}

export interface IrPreset {
  temp: number;
  mode: string;
  fan: string;
  swing: string;
}

/** What an air conditioner was last told: "on", "off" or a preset; the five numbers of a frame for a code set. */
export type StateAcIr = 'on' | 'off' | IrPreset | Record<'temp' | 'mode' | 'fan' | 'swing' | 'power', number>;

/** A code set of the library. */
export interface IrData {
  device_type?: string;
  manufacture?: string;
  model?: string;
  rule_id?: Id;
  length?: Id;
  /** Key id to code. */
  ir_code?: Record<string, string>;
  /** The frame of an air conditioner, with places for its settings. */
  cmd_rule?: string;
}

export interface CameraRecord {
  camid: Id;
  /** "1" Dahua, "2" Hikvision, "0" other. */
  type?: string;
  name?: string;
  user?: string;
  pass?: string;
  ip?: string;
  port?: Id;
  dns?: string;
  port2?: Id;
  channel?: Id;
  main?: Id;
  string?: string;
  roomid?: Id;
  /** Its device on the hub. */
  device?: { devid: Id };
  orderWithRoom?: number;
  avatar?: string;
}

/** A hub controller of a home. */
export interface HcRecord {
  mac: string;
  machc?: string;
  home_id?: Id;
  hc_id?: Id;
  /** 1 for the one master hub; the demo cloud says true. */
  is_master?: Flag;
  is_connect?: Flag;
  is_active?: Flag;
  ip?: string;
  hc_version?: Id;
  fwversion?: string;
  timezone?: string;
  last_update?: string;
  system_info?: { software?: { application_version_number?: Id } };
  /** "3G", "WIFI"; anything else is a cable. */
  network_interface?: string;
  lan_interface?: Uplink & MobileData;
  wifi_interface?: Uplink & { wifi_name?: string };
}

interface Uplink {
  ip?: string;
  /** 0: the network gives the address. */
  network_mode?: Id;
  gateway?: string;
  netmask?: string;
  dns?: string;
}

interface MobileData {
  apn?: string;
  pin?: string;
  user?: string;
  pass?: string;
  dial_number?: string;
}

/** A member of a home. */
export interface HomeUser {
  userid?: Id;
  email?: string;
  phone?: string;
  name?: string;
  admin?: Id;
  user_type?: Id;
  /** Seconds since 1970. */
  expire_time?: number;
  enable?: Flag;
  devices?: Id[];
  remotes?: Id[];
  rules?: Id[];
  /** The home's PIN, on the administrator's record. */
  pin?: string;
}

/** A home of the account's list; at least one of its three ids is set. */
export interface HomeRecord {
  id?: Id;
  homeid?: Id;
  home_id?: Id;
  name?: string;
  is_admin?: Id;
  is_connect?: Flag;
  hcs?: HcRecord[];
  hc_auto_ota?: Id;
  address_info?: AddressInfo | null;
  avatar?: string | null;
  domain?: string;
  /** Kind of house. */
  type?: Id;
  timezone?: string;
  /** For the home's hubs on the local network. */
  token_key?: string;
}

/** A place as the map service knows it. */
export interface AddressInfo {
  geometry?: { location?: { lat: number; lng: number } };
  id?: string;
  name?: string;
  place_id?: string;
  icon?: string;
  vicinity?: string;
  plus_code?: unknown;
}

export interface TessoRecord {
  id: Id;
  name?: string;
  mac?: string;
  is_connect?: Flag;
  volume?: number;
  enable_mute?: Flag;
  silent_enable?: Flag;
  silent_active?: Flag;
  silent_start_time?: number;
  silent_end_time?: number;
  bluetooth?: Flag;
  room_id?: Id;
  region_voice_key?: string;
  localip?: string;
  version_number?: string;
  list_virtual_scene_button?: { btn_id: Id; name?: string; rule_id?: Id }[];
}

/** One item of a hub message. */
export interface HcObject {
  type: string;
  // biome-ignore lint/suspicious/noExplicitAny: each type of object carries data of its own shape
  data?: any;
  execution?: Execution;
  reqid?: string;
  versions?: number;
  info?: unknown;
}

export interface HcMessage {
  cmd: string;
  objects: HcObject[];
  reqid?: string;
}

/** What hub-bound requests carry and what a hub or the cloud pushes. */
export interface HomeEnvelope {
  homeid?: Id;
  payload: HcMessage;
}

/** What every request to the cloud or a hub resolves with. */
// biome-ignore lint/suspicious/noExplicitAny: each operation answers with data of its own shape
export interface ApiResult<Data = any> {
  success: boolean;
  statusCode?: number;
  message?: string;
  data?: Data;
  info?: { type: string; cmd: string };
  /** The user knows of the failure already, or has no more to do with it. */
  isTold?: boolean;
  /** The home no longer has what was to be changed: an editor of it has nothing left to do. */
  isGone?: boolean;
}
