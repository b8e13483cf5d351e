import { actionTypes } from '../actionTypes';
import type { StatusHc } from '../slices/authen';
import type { HcConfigState, WifiNetwork } from '../slices/hcConfig';
import type { Flag, HomeRecord, Id } from '../types';
import { withoutPayload, withPayload } from './creators';

export interface StaticIp {
  ip: string;
  dns: string;
  gateway: string;
  netmask: string;
}

/** A hub's response to its network set-up. The cloud needs these fields to find the hub. */
export interface NetworkSetupResponse {
  authorized_code?: string;
  mac?: string;
  wifi_config_code?: string;
  network_session_config?: string;
}

/** `macHcCurrentChange` is the MAC address of a hub that moves to another network. Undefined for a new hub. */
export const selectHome = withPayload(actionTypes.CONFIG_SELECT_HOME_TO_CONFIG)<{
  home?: HomeRecord;
  fromScene?: string;
  macHcCurrentChange?: string;
}>();
export const selectTypeConnection = withPayload(actionTypes.CONFIG_SELECT_TYPE_CONNECTION)<
  HcConfigState['typeConnection']
>();
export const login = withPayload(actionTypes.CONFIG_LOGIN_LOCAL)();
export const loginSuccess = withPayload(actionTypes.CONFIG_LOGIN_LOCAL_SUCCESS)<
  HcConfigState['infoCurrent']
>();
export const fetchWifiList = withoutPayload(actionTypes.CONFIG_FETCH_WIFI_LIST);
export const fetchWifiListSuccess = withPayload(actionTypes.CONFIG_FETCH_WIFI_LIST_SUCCESS)<WifiNetwork[]>();
export const replaceHC = withPayload(actionTypes.REPLACE_HC)<{
  home_id: Id;
  machc_old: string;
  machc_new: string;
}>();

/**
 * `is_new` is true if the user has typed the password. Otherwise the hub uses the password that it has stored. Without
 * `staticIp`, the hub uses DHCP.
 */
export const setupWifi = (ssid: string, password: string, is_new: boolean, staticIp?: StaticIp) => ({
  type: actionTypes.CONFIG_SET_WIFI,
  payload: { ssid, password, is_new, staticIp },
});
export const setupWifiComplete = withPayload(actionTypes.CONFIG_SET_WIFI_SUCCESS)<NetworkSetupResponse>();
export const checkHCNetwork = withPayload(
  actionTypes.CONFIG_SET_WIFI_CHECK_WIFI_CODE,
)<NetworkSetupResponse>();
export const setupLan = withPayload(actionTypes.CONFIG_SET_LAN)<
  Partial<StaticIp> & { ip_mode: Id; timezone?: string }
>();
export const setupLanComplete = withPayload(actionTypes.CONFIG_SET_LAN_SUCCESS)<NetworkSetupResponse>();
export const setup3G = (
  apn: string,
  pin: string,
  user: string,
  pass: string,
  dial_number: string,
  timezone: string,
) => ({
  type: actionTypes.CONFIG_SET_3G,
  payload: { apn, pin, user, pass, dial_number, timezone },
});
export const setup3GComplete = withPayload(actionTypes.CONFIG_SET_3G_SUCCESS)<NetworkSetupResponse>();
export const setupAddMacComplete = withPayload(actionTypes.CONFIG_ADD_MAC_SUCCESS)<NetworkSetupResponse>();
/** Dispatched when the user stops waiting for a new hub or voice speaker to connect to the cloud. */
export const stopWaiting = withoutPayload(actionTypes.SETUP_STOP_WAITING);
export const mapToHome = (ip_mode: Id, ip: string, timezone: string) => ({
  type: actionTypes.CONFIG_MAP_TO_HOME,
  payload: { ip_mode, ip, timezone },
});

export const getStatusHcs = withPayload(actionTypes.GET_STATUS_HCS)<{ home_id?: Id }>();
export const getStatusHcsSuccess = withPayload(actionTypes.GET_STATUS_HCS_SUCCESS)<StatusHc[]>();
export const getStatusHcsFailed = withoutPayload(actionTypes.GET_STATUS_HCS_FAILED);
export const localHcChangeStatus = withPayload(actionTypes.LOCAL_HC_CHANGE_STATUS)<{
  mac: string;
  is_connect_cloud?: Flag;
  is_connect_local?: Flag;
}>();
