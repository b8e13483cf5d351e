/** The keys and values of hub messages. Keep their spelling, because the hubs use the same. */

export const CMD_KEY_FROM_HC = {
  set: 'set',
  status: 'status',
  post: 'post',
  get: 'get',
  delete: 'delete',
  /** Part of a configuration list. Its records are merged into the stored ones by id. */
  response: 'response',
  /** A whole configuration list, which replaces the stored one. */
  sync: 'sync',
} as const;

export const TYPE_PAYLOAD = {
  infohc: 'infohc',
  versions: 'versions',
  serverversions: 'serverversions',
  floors: 'floors',
  rooms: 'rooms',
  groups: 'groups',
  devices: 'devices',
  rules: 'rules',
  hcs: 'hcs',
  remotes: 'remotes',
  ircommands: 'ircommands',
  users: 'users',
  cameras: 'cameras',
  restart: 'restart',
  reset: 'reset',
  left: 'left',
  join: 'join',
  msg: 'msg',
  connect: 'connect',
  homes: 'homes',
  reset_brigde: 'reset_brigde',
  devices_join: 'devices_join',
  devices_left: 'devices_left',
  devices_off: 'devices_off',
  devices_wakeup: 'devices_wakeup',
  learn_mode: 'learn_mode',
  hcs_connect: 'hcs_connect',
  advanced: 'advanced',
  devices_local: 'devices_local',
  devices_status: 'devices_status',
  home_params: 'home_params',
  replace: 'replace',
} as const;

/** The field that holds a record's id, by type of configuration. */
export const ID_FIELDS = {
  serverversions: 'id',
  floors: 'floorid',
  rooms: 'roomid',
  groups: 'groupid',
  devices: 'devid',
  rules: 'ruleid',
  remotes: 'remoteid',
  ircommands: 'irid',
  users: 'userid',
  hcs: 'mac',
  cameras: 'camid',
} as const;

export type RecordType = keyof typeof ID_FIELDS;

/** Hub firmware families. */
export const FIRMWARE_TYPE_HC = {
  hc_v1: '0',
  hc_v2: '1',
  /** The voice speaker. */
  tesso: '2',
  hc_g1: '4',
  hc_g1_1: '5',
  hc_g1_2: '6',
  hc_g1_3: '7',
  hc_g1_4: '8',
  hc_g1_5: '9',
  hc_g1_6: '10',
} as const;

/** The firmware types of G1 hubs. Hubs may report them as numbers, so convert both sides before comparing. */
export const FIRMWARE_HC_G1: readonly string[] = [
  FIRMWARE_TYPE_HC.hc_g1,
  FIRMWARE_TYPE_HC.hc_g1_1,
  FIRMWARE_TYPE_HC.hc_g1_2,
  FIRMWARE_TYPE_HC.hc_g1_3,
  FIRMWARE_TYPE_HC.hc_g1_4,
  FIRMWARE_TYPE_HC.hc_g1_5,
  FIRMWARE_TYPE_HC.hc_g1_6,
];

export const HC_STATUS = { ACTIVE: 0, DISACTIVE: 1, EXPIRED: 2, DELETED: 3 } as const;
