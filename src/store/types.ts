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
  hash?: string;
  machc?: string;
  hc_id?: Id;
  brigde_key?: string;
  macdev?: string;
  type: string;
  traits?: Trait[];
  name?: string;
  iconkey?: string;
  real_type?: string;
  roomid?: Id;
  groupid?: Id;
  protected?: number | string;
  deviceInfo?: Record<string, unknown>;
  attr?: Record<string, unknown>;
  shortcut?: Flag;
  shortcut_by_user?: Record<string, Flag>;
  orderWithRoom?: number;
  /** Of the camera or the IR remote that a list shows among the devices. */
  camid?: Id;
  remoteid?: Id;
  irCommands?: unknown;
  /** Where the device is, as the selectors add it. */
  roomName?: string;
  floorid?: Id;
  floorName?: string;
  [field: string]: unknown;
}

export interface DeviceStatus {
  devid?: Id;
  status?: number | string;
  states?: States;
  isOffline?: boolean;
  /** Grows when a device was refreshed without new states. */
  version?: number;
  [field: string]: unknown;
}

export interface FloorRecord {
  floorid: Id;
  name: string;
  order?: number;
  [field: string]: unknown;
}

export interface RoomRecord {
  roomid: Id;
  floorid?: Id;
  name: string;
  image?: string;
  order?: number;
  /** The device whose reading the room shows, by kind of reading. */
  sensors?: { temp?: Id; humidity?: Id; luminance?: Id };
  [field: string]: unknown;
}

export interface GroupRecord {
  groupid: Id;
  name: string;
  enable?: Flag;
  traits?: Trait[];
  [field: string]: unknown;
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
  /** What sets the rule off. Some homes carry an empty list here. */
  in?: RuleTrigger;
  out?: RuleOutput;
  [field: string]: unknown;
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

export interface RemoteRecord {
  remoteid: Id;
  /** The blaster that sends this remote's codes. */
  devid: Id;
  type?: string;
  name?: string;
  irtype?: Id;
  roomid?: Id;
  irCommands?: unknown;
  stateAcIr?: unknown;
  irData?: unknown;
  shortcut?: Flag;
  shortcut_by_user?: Record<string, Flag>;
  orderWithRoom?: number;
  [field: string]: unknown;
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
  device?: Id;
  [field: string]: unknown;
}

/** A hub controller of a home. */
export interface HcRecord {
  mac: string;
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
  system_info?: { software?: { application_version_number?: Id; [field: string]: unknown } };
  [field: string]: unknown;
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
  pin?: string;
  [field: string]: unknown;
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
  address_info?: { geometry?: { location?: { lat: number; lng: number } }; [field: string]: unknown };
  avatar?: string;
  token_key?: string;
  [field: string]: unknown;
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
  [field: string]: unknown;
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
  [field: string]: unknown;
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
  [field: string]: unknown;
}

/** What every request to the cloud or a hub resolves with. */
// biome-ignore lint/suspicious/noExplicitAny: each operation answers with data of its own shape
export interface ApiResult<Data = any> {
  success: boolean;
  statusCode?: number;
  message?: string;
  data?: Data;
  info?: { type: string; cmd: string };
  [field: string]: unknown;
}
