/** The address of a hub or voice speaker in set-up mode, while the phone is connected to its access point. */
const SETUP_ADDRESS = '192.168.150.1';
/**
 * Has no port, because the hub operations below append `:3001` and their path themselves. The loop
 * that fills API_STATUS_CALLTO_SEVER also uses it as a prefix to recognize the set-up URLs of
 * hubs.
 */
const HUB_SETUP = `https://${SETUP_ADDRESS}`;
/**
 * Already contains the port, unlike HUB_SETUP, so operations append only a path. The scheme
 * matters as well: the loop below replaces `http:` in URLs with this prefix, which would find
 * nothing to replace if the prefix started with `https:`.
 */
const SPEAKER_SETUP = `http://${SETUP_ADDRESS}:3001`;

/**
 * The path of each operation, relative to the address of the cloud or the hub. Set-up operations have complete URLs.
 */
export const API_TYPES = {
  LOGIN: '/site/login',
  REGISTER: '/site/register',
  REGISTER_GET_VERIFY_CODE: '/site/register-get-verify-code',
  REGISTER_CONFIRM_VERIFY_CODE: '/site/register-confirm',
  REFRESH_TOKEN: '/site/refresh-token',

  UPDATE_PROFILE: '/customer/update-profile',
  UPDATE_PROFILE_CONFIRM: '/customer/update-profile-confirm',
  RESET_PASSWORD: '/customer/reset-pass',
  FORGOT_PASSOWRD: '/customer/forgot-pass',
  FORGOT_PASSOWRD_BY_EMAIL: '/customer/forgot-pass-by-email',
  FORGOT_PASSOWRD_BY_MOBILE: '/customer/forgot-pass-by-phone',
  CHANGE_PASSOWRD: '/customer/change-pass',
  FORGOT_PASSOWRD_CONFIRM_VERIFYCODE: '/customer/forgot-pass-confirm',
  FORGOT_PASSOWRD_CONFIRM_VERIFYCODE_BY_EMAIL: '/customer/forgot-pass-confirm-by-email',
  FORGOT_PASSOWRD_CONFIRM_VERIFYCODE_BY_MOBILE: '/customer/forgot-pass-confirm-by-phone',
  CHECK_INFO_USER: '/customer/check-info',
  GET_USER_INFOR: '/customer/info',
  ENABLE_VOICE_SERVICE: '/customer/enable-voice-service',
  PIN_CODE_UPDATE: '/customer/update-pin-code',
  FORGOT_PIN_CODE: '/customer/forgot-pin-code',
  VERIFY_PIN_CODE: '/customer/verify-pin-code',

  GET_LIST_HOME: '/home/list-by-user',
  ADD_HOME: '/home/add-home',
  EDIT_HOME: '/home/edit-home',
  DELETE_HOME: '/home/delete-home',
  DELETE_HOME_CONFIRM: '/home/delete-home-confirm',
  CONFIG_SYSTEM_HC: '/home/config-system-hc',
  RESET_FACTORY: '/home/reset-factory',
  RESET_FACTORY_CONFIRM: '/home/reset-factory-confirm',
  SET_AUTO_OTA: '/home/set-hc-auto-ota',

  ADD_USERID_DEVICE: '/customer-map-device/add-token',
  REMOVE_USERID_DEVICE: '/customer-map-device/delete-token',

  NCT_SONG_GET_TOP20: '/nct/song/gettop20',
  NCT_SONG_SEARCH: '/nct/song/search',
  NCT_PLAYLIST_GET_TOP20: '/nct/playlist/gettop20',
  NCT_PLAYLIST_SEARCH: '/nct/playlist/search',
  NCT_MYPLAYLIST_GETALL: '/nct/myplaylist/getall',
  NCT_MYPLAYLIST_ADD: '/nct/myplaylist/add',
  NCT_MYPLAYLIST_EDIT: '/nct/myplaylist/edit',
  NCT_MYPLAYLIST_DELETE: '/nct/myplaylist/delete',
  NCT_MYPLAYLIST_ADD_SONG: '/nct/myplaylist/addsong',
  NCT_MYPLAYLIST_REMOVE_SONG: '/nct/myplaylist/removesong',

  PUSH_CONFIG: '/home-config/push-config-to-thing',
  GET_CONFIG_BY_HOME: '/home-config/get-list-config-by-home',
  BACKUP_DATA: '/home-config/backup',
  GET_LIST_BACKUPS: '/home-config/list-backups',
  RESTORE_DATA: '/home-config/restore',
  GET_INFO_HOUSE: '/home-config/home-config-info',
  DELETE_BACKUP_DATA: '/home-config/delete-backup',
  REPLACE_HC: '/home-config/replace',

  PUSH_CONFTROL: '/home-control/push-control-to-thing',

  GET_STATUS_DEVICES: '/device/get-status-devices',
  GET_LOG_DEVICE: '/device/get-log-device-by-id',

  CONFIG_CHECK_EXIST_AUTHORIZED_CODE: '/mac/check-exist-authorized-code',
  CONFIG_CHECK_WIFI_CODE: '/mac/check-hc-network',
  CONFIG_ADD_MAC_TO_HOME: '/mac/add-hc-to-home',
  GET_LAST_FIRMWARE_VERSION: '/mac/get-latest-firmware-version',
  FORCE_UPDATE_OTA: '/mac/force-update-ota',
  TESSO_CHECK_NETWORK: '/mac/check-hc-network',

  GET_LOG_SYSTEM: '/system-log/log-system',
  GET_LOG_USER: '/system-log/system-log-by-customer',

  GET_LOG_DEVICES: '/log/log-device',
  GET_LOG_HC: '/log/log-hc',
  GET_LOG_RULE: '/log/log-rule',
  GET_LOG_ACCOUNT: '/log/log-account',

  GET_LIST_NOTIFI: '/notify/list',
  GET_DETAIL_NOTIFI: '/notify/detail',
  READ_NOTIFI: '/notify/is-read',
  DELETE_NOTIFI: '/notify/is-hidden',
  NOTIFI_COUNT_UNREAD: '/notify/number-is-not-read',

  GET_STATUS_HCS: '/home-status/get-status-hcs',
  GET_STATISTIC_DATA: '/home-status/get-statistic-data',

  GET_LIST_MUSIC_FROM_HC: '/hc-music/get-list-music-info',
  GET_DETAIL_MUSIC_FROM_HC: '/hc-music/get-detail-music-file',

  IRV2_GET_LIST_TYPE: '/ir-template/list-device-type',
  IRV2_GET_LIST_MANUFACTURE: '/ir-template/list-manufacture',
  IRV2_GET_LIST_DATA: '/ir-template/get-ir-data-by-keys',

  TESSO_GET_LIST: '/tesso/list-by-home-id',
  TESSO_GET_INFO: '/tesso/detail',
  TESSO_MAP_HOME: '/tesso/link-tesso-with-home',
  TESSO_CHECK_RESET: '/tesso/check-tesso-reset',
  TESSO_ADD_TO_ROOM: '/tesso/add-to-room',
  TESSO_ON_OFF_BLUETOOH: '/tesso/on-off-bluetooth',
  TESSO_CHANGE_VOLUME: '/tesso/change-volume',
  TESSO_SET_TIME_SILENT: '/tesso/set-time-silent',
  TESSO_EDIT: '/tesso/edit',
  TESSO_GET_LIST_VOICE: '/tesso/region-voice-key-list',
  TESSO_CHANGE_VOICE: '/tesso/change-voice',
  TESSO_DELETE: '/tesso/delete',
  TESSO_MUTE: '/tesso/mute',
  TESSO_GET_LIST_BUTTON: '/tesso/scene-virtual-button-list',
  TESSO_LINK_BUTTON: '/tesso/link-button-with-scene',
  TESSO_UNLINK_BUTTON: '/tesso/unlink-button-with-scene',

  CAMERA_GET_HOME_SECRET: '/camera/home-secret-from-ows',
  CAMERA_ADD_RECORD: '/camera/add-record-to-ows',
  CAMERA_STOP_RECORD: '/camera/stop-record-from-ows',
  CAMERA_RECORDING: '/camera/recording-from-ows',

  YALE_LOCK_SET_USERNAME: '/yale-lock/set-username',
  YALE_LOCK_GET_LOG: '/yale-lock/get-log',

  FEEDBACK_GET_INFO: '/customer-feedback/get-info',
  FEEDBACK_UPDATE_INFO: '/customer-feedback/update-info',
  FEEDBACK_GET_ALL: '/customer-feedback/get-feedbacks',
  FEEDBACK_CREATE: '/customer-feedback/create',
  FEEDBACK_UPDATE: '/customer-feedback/update',
  FEEDBACK_GET_DETAIL: '/customer-feedback/get-feedback',

  BASE_CONFIG_URL: HUB_SETUP,
  CONFIG_LOGIN_LOCAL: `${HUB_SETUP}:3001/user/login`,
  CONFIG_GET_WIFI_LIST: `${HUB_SETUP}:3001/wifi/list`,
  CONFIG_SETUP_WIFI: `${HUB_SETUP}:3001/wifi/config`,
  CONFIG_SETUP_LAN: `${HUB_SETUP}:3001/device/config-lan`,
  CONFIG_SETUP_3G: `${HUB_SETUP}:3001/device/config-3g`,
  /** Port and path, appended to a hub's address. */
  HCG1_LOGIN_LOCAL: ':3001/user/login',
  HCG1_AUTHEN_LOCAL: ':3001/user/authen',

  TESSO_LOGIN: `${SPEAKER_SETUP}/login`,
  TESSO_SET_MODE: `${SPEAKER_SETUP}/device/config`,
  TESSO_GET_DEVICE_MODE: `${SPEAKER_SETUP}/device/config`,
  TESSO_GET_LIST_WIFI: `${SPEAKER_SETUP}/network/wifi/bss`,
  TESSO_SET_WIFI: `${SPEAKER_SETUP}/network/wifi/sta`,
  TESSO_GET_DEVICE_INFO: `${SPEAKER_SETUP}/device/info`,
  TESSO_GET_SETTING_INFO: `${SPEAKER_SETUP}/tesso`,
} as const;

/**
 * Paths that get the value false in API_STATUS_CALLTO_SEVER. An entry takes effect only if it is
 * also a value of API_TYPES, because the loop below goes through those values. The type is
 * string[] so that `includes` accepts any path, not just the literals listed here.
 */
const LOCAL_CAPABLE: string[] = [
  API_TYPES.PUSH_CONFIG,
  API_TYPES.PUSH_CONFTROL,
  API_TYPES.GET_CONFIG_BY_HOME,
  API_TYPES.GET_STATUS_DEVICES,
  API_TYPES.GET_LIST_MUSIC_FROM_HC,
  API_TYPES.GET_DETAIL_MUSIC_FROM_HC,
  API_TYPES.GET_STATISTIC_DATA,
];

/**
 * Paths that get no entry in API_STATUS_CALLTO_SEVER, so looking them up gives undefined instead
 * of true. Code that reads the table therefore has to compare with false and must not treat a
 * missing entry as false. Paths are compared by their text, so a second operation with the same
 * path would be left out, too. A path that is in both lists also stays without an entry.
 */
const UNLISTED: string[] = [
  API_TYPES.REFRESH_TOKEN,
  API_TYPES.HCG1_LOGIN_LOCAL,
  API_TYPES.HCG1_AUTHEN_LOCAL,
  API_TYPES.BASE_CONFIG_URL,
  API_TYPES.GET_LOG_DEVICES,
  API_TYPES.GET_LOG_HC,
  API_TYPES.GET_LOG_RULE,
  API_TYPES.GET_LOG_ACCOUNT,
  API_TYPES.RESET_FACTORY,
  API_TYPES.RESET_FACTORY_CONFIRM,
  API_TYPES.GET_STATUS_HCS,
  API_TYPES.IRV2_GET_LIST_MANUFACTURE,
];

/**
 * Whether requests to a path have to be sent to the cloud. False if the home's hub can respond to them, too. Paths that
 * aren't listed count as true.
 */
export const API_STATUS_CALLTO_SEVER: Record<string, boolean> = {};
// Fills the table while the module loads, so importing modules find it complete. Some operations
// share a path, for example CONFIG_CHECK_WIFI_CODE and TESSO_CHECK_NETWORK. They write the same
// key twice, with the same value.
for (const path of Object.values(API_TYPES)) {
  // Has to come first, because the lines below add entries without checking the list again.
  // BASE_CONFIG_URL, for example, equals HUB_SETUP and would otherwise get an entry for each
  // scheme.
  if (UNLISTED.includes(path)) continue;
  // PUSH_CONFTROL is in LOCAL_CAPABLE and gets false, while LOGIN isn't and gets true. A new
  // operation in API_TYPES thus counts as cloud-only until it is added to LOCAL_CAPABLE.
  API_STATUS_CALLTO_SEVER[path] = !LOCAL_CAPABLE.includes(path);
  // The lookup needs the exact URL, so the `http:` form of a hub's set-up URL needs its own key.
  // CONFIG_LOGIN_LOCAL, for example, ends up with two entries, both true. Only the first match is
  // replaced, which is the scheme at the start.
  if (path.startsWith(HUB_SETUP)) API_STATUS_CALLTO_SEVER[path.replace('https:', 'http:')] = true;
  // The same in the other direction, because speaker URLs are declared with `http:`.
  // TESSO_GET_SETTING_INFO also gets an `https:` key. A path can't meet both conditions, since the
  // two prefixes differ in their scheme.
  if (path.startsWith(SPEAKER_SETUP)) API_STATUS_CALLTO_SEVER[path.replace('http:', 'https:')] = true;
}
// Has no constant in API_TYPES, so the loop can't add it. It differs from GET_LOG_DEVICES, whose
// path is '/log/log-device' and which stays unlisted.
API_STATUS_CALLTO_SEVER['/device/log-device'] = true;
// Also missing from API_TYPES. It starts like PUSH_CONFTROL, but keys are whole paths, so the
// false of that operation doesn't apply here.
API_STATUS_CALLTO_SEVER['/home-control/log-home-control'] = true;

/** Paths whose requests use the control channel of a hub's local MQTT connection. */
export const API_CALL_TO_CONTROL: Record<string, boolean> = {
  [API_TYPES.PUSH_CONFTROL]: true,
  [API_TYPES.GET_STATUS_DEVICES]: true,
};

/** Status codes that the app reacts to. */
export const API_STATUS = {
  HOME_OFFLINE: 999,
  APP_OFFLINE: 998,
  CONNECT_CLOUD_OFFLINE: 997,
  VALID_TOKEN: 401,
  USER_EXPIRE_SHARE: 402,
  /** Set by the app itself when the hub's protocol has no message for the request. */
  UNSUPPORTED_COMMAND: 501,
  /** At sign-in: the account's email address isn't verified yet. */
  VALID_EMAIL: '555',
} as const;
