import type { CameraConfig } from './protocol/cameraConfig';

/**
 * Records as the cloud and the hubs deliver them. They may have more fields than listed here. Ids and flags arrive as
 * numbers or as strings of digits, and are stored without conversion.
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

/** Reported values by trait, for example `{ OnOff: { on: true } }`. */
export type States = Record<string, Record<string, unknown>>;

export interface DeviceCommand {
  command: string;
  params: Record<string, unknown>;
}

/** One command, or several that run in this order. */
export type Execution = DeviceCommand | DeviceCommand[];

export interface DeviceRecord {
  /** A string from real hubs; a number for devices that were added in demo mode. */
  devid: Id;
  /** The device's id inside its hub. Groups of speakers and Z-Wave associations refer to it. */
  hash?: string;
  machc?: string;
  hc_id?: Id;
  /** The radio or bridge, such as "zwave", "zigbee", "speaker", "camera" or "irwifi". */
  brigde_key?: string;
  /** The physical device. All its endpoints have the same `macdev`. */
  macdev?: string;
  type: string;
  traits?: Trait[];
  name?: string;
  iconkey?: string;
  real_type?: string;
  /** "-1" or undefined when the device is in no room. `groupid` works the same way. */
  roomid?: Id;
  groupid?: Id;
  /** 1: protected and armed; 0: protected and disarmed; any other value: not protected. */
  protected?: number;
  deviceInfo?: DeviceInfo;
  attr?: DeviceAttributes;
  config?: CameraConfig;
  shortcut?: Flag;
  shortcut_by_user?: Record<string, Flag>;
  orderWithRoom?: number;
  /** Only set for cameras. */
  camid?: Id;
  /** Only IR remotes have this field and the next four. */
  remoteid?: Id;
  irtype?: Id;
  irCommands?: IrCommand[];
  stateAcIr?: StateAcIr;
  irData?: IrData;
  /** "CAMERA" when a list of devices contains a `CameraRecord`. */
  typeDevice?: string;
  /** This field and the next four are added by some selectors: the device's place and its reported states. */
  roomName?: string;
  floorid?: Id;
  floorName?: string;
  states?: States;
  isOffline?: boolean;
  /** Only set for voice speakers in a list of devices. */
  is_connect?: Flag;
}

/** Product information that the hub has about the device. */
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

/** Attributes that depend on the device's bridge, see `brigde_key`. */
export interface DeviceAttributes {
  /** Only for Z-Wave devices. */
  securityLevel?: string;
  /** Values of the Z-Wave parameters by parameter number. */
  paramsConfig?: Record<string, unknown>;
  paramAssociation?: { AssociationGroup?: AssociationGroup[] };
  speakerInformation?: SpeakerInformation;
  /** The speakers that play the same music as this one, as its slaves. */
  slaveList?: { slave_list?: SlaveSpeaker[] };
  isSlave?: boolean;
  /** The address of an IR blaster in the home's network. */
  ip?: string;
  port?: number;
  mac?: string;
}

/** Information that a speaker reports about itself. */
interface SpeakerInformation {
  DeviceName?: string;
  /** IP addresses on Wi-Fi and on Ethernet. */
  apcli0?: string;
  eth2?: string;
  mac?: string;
  essid?: string;
  uuid?: string;
}

/** A Z-Wave association group: devices that a Z-Wave device sends its commands to directly, without the hub. */
export interface AssociationGroup {
  id: Id;
  /** The maximum number of members. */
  maxNode?: Id;
  /** The `hash` of each member. Some members may not be devices of the home. */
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
  /** Increases after each failed command, so that the device's tile hides its spinner without new `states`. */
  version?: number;
}

export interface FloorRecord {
  floorid: Id;
  name: string;
  /** The floor's position, starting at 1. Undefined for a floor that was never moved. */
  order?: number;
}

export interface RoomRecord {
  roomid: Id;
  floorid?: Id;
  name: string;
  image?: string;
  order?: number;
  /** Ids of the devices whose readings the room shows. */
  sensors?: { temp?: Id; humidity?: Id; luminance?: Id };
}

export interface GroupRecord {
  groupid: Id;
  name: string;
  enable?: Flag;
  /** Type, traits and ids of the members. Only some hubs report them. */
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
  /** Ids of the members who created and last changed the rule. The hub sets them. */
  owner_create?: Id;
  owner_update?: Id;
  /** The conditions that trigger the rule. Some homes have an empty array here. */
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

/**
 * Times of day such as "07:05". A rule only applies between `starttime` and `endtime`. Scenes and schedules run at
 * `starttime`, and `endtime` has the same value.
 */
export interface TimerWindow {
  starttime?: string;
  endtime?: string;
  repeat?: RepeatSpec;
}

export interface RepeatSpec {
  /** 0: on certain days of the week; 1: daily for a number of days, starting on a given date. */
  type?: Id;
  /** Seven characters from Monday to Sunday, "1" for a chosen day. */
  date?: string;
  abouttime?: { day?: string; month?: string; year?: string; after?: Id };
}

export interface RuleNotify {
  /** Members, identified by email address or phone number. */
  push?: string[];
  email?: string[];
  sms?: string[];
  smsDuvo?: string[];
  callDuvo?: string[];
  content?: string;
  notifyTimes?: number | null;
  /** Seconds between the notifications if `notifyTimes` is more than 1. */
  notifyCycle?: number | null;
  /** Minutes from the notification to the start of the scene or schedule. */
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
  /** The command, or an empty string if an IR remote has no code for switching on. */
  execution?: Execution | '';
}

export interface RemoteRecord extends Omit<DeviceRecord, 'type'> {
  remoteid: Id;
  /** The `devid` of the IR blaster that sends this remote's codes. */
  devid: Id;
  /** "IR": the user has taught each key; "IRV2": the codes come from the IR code library. */
  type?: string;
  owner_create?: Id;
  owner_update?: Id;
}

/** A key of a remote that the user has taught to the IR blaster. */
export interface IrCommand {
  buttonId: string;
  /** The hub's id for the learned code. */
  commandId: Id;
  /** The settings that a preset key of an air conditioner applies. */
  arrIr?: IrPreset;
}

export interface IrPreset {
  temp: number;
  mode: string;
  fan: string;
  swing: string;
}

/**
 * The last command sent to an air conditioner. Remotes with learned keys send "on", "off" or a preset. Remotes from the
 * IR code library send all five settings as numbers.
 */
export type StateAcIr = 'on' | 'off' | IrPreset | Record<'temp' | 'mode' | 'fan' | 'swing' | 'power', number>;

/** A set of codes from the IR code library. */
export interface IrData {
  device_type?: string;
  manufacture?: string;
  model?: string;
  rule_id?: Id;
  length?: Id;
  /** IR codes by key id. */
  ir_code?: Record<string, string>;
  /** Expression for an air conditioner's IR code, with placeholders for its settings, such as `$_tem`. */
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
  /** Refers to the device record that contains the camera's settings and states. */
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
  /** 1 for the home's only master hub; `true` in demo mode. */
  is_master?: Flag;
  is_connect?: Flag;
  is_active?: Flag;
  ip?: string;
  hc_version?: Id;
  fwversion?: string;
  timezone?: string;
  last_update?: string;
  system_info?: { software?: { application_version_number?: Id } };
  /** "3G" or "WIFI"; any other value means Ethernet. */
  network_interface?: string;
  lan_interface?: Uplink & MobileData;
  wifi_interface?: Uplink & { wifi_name?: string };
}

interface Uplink {
  ip?: string;
  /** 0: the address comes from DHCP; otherwise it's static. */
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
  /** The home's PIN. Only the administrator's record contains it. */
  pin?: string;
}

/** A home from the account's list of homes. At least one of `id`, `homeid` and `home_id` is set. */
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
  /** Token for signing in to the home's hubs on the local network. */
  token_key?: string;
}

/** A place as the map service returns it. */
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

/** The body of requests for a hub, and of messages that a hub or the cloud pushes. */
export interface HomeEnvelope {
  homeid?: Id;
  payload: HcMessage;
}

/** The result of every request to the cloud or a hub. */
// biome-ignore lint/suspicious/noExplicitAny: each operation answers with data of its own shape
export interface ApiResult<Data = any> {
  success: boolean;
  statusCode?: number;
  message?: string;
  data?: Data;
  info?: { type: string; cmd: string };
  /** Whether no error message is needed, because the user has already seen one or has moved on. */
  isErrorShown?: boolean;
  /** Whether the record that should be changed no longer exists. Its editor can then close. */
  isGone?: boolean;
}
