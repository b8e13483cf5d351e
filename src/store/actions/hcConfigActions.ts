import { actionTypes } from '../actionTypes';
import type { StatusHc } from '../slices/authen';
import type { HcConfigState, WifiNetwork } from '../slices/hcConfig';
import type { ActionRecord, Flag, HomeRecord, Id } from '../types';
import { bare, withPayload } from './creators';

export interface StaticIp {
  ip: string;
  dns: string;
  gateway: string;
  netmask: string;
}

/** A hub's answer to a configuration: what the cloud needs to find the hub. */
export interface ConfigurationAnswer {
  authorized_code?: string;
  mac?: string;
  wifi_config_code?: string;
  network_session_config?: string;
  [field: string]: unknown;
}

/** `macHcCurrentChange` only when a hub of the home moves to another network. */
export const selectHome = withPayload<{ home?: HomeRecord; fromScene?: string; macHcCurrentChange?: string }>(
  actionTypes.CONFIG_SELECT_HOME_TO_CONFIG,
);
export const selectTypeConnection = withPayload<HcConfigState['typeConnection']>(
  actionTypes.CONFIG_SELECT_TYPE_CONNECTION,
);
export const login = withPayload(actionTypes.CONFIG_LOGIN_LOCAL);
export const loginSuccess = withPayload<HcConfigState['infoCurrent']>(actionTypes.CONFIG_LOGIN_LOCAL_SUCCESS);
export const fetchWifiList = bare(actionTypes.CONFIG_FETCH_WIFI_LIST);
export const fetchWifiListSuccess = withPayload<WifiNetwork[]>(actionTypes.CONFIG_FETCH_WIFI_LIST_SUCCESS);
export const replaceHC = withPayload<Record<string, unknown>>(actionTypes.REPLACE_HC);

/** `is_new` for a network whose name the user typed; without `staticIp` the hub gets its address by itself. */
export const setupWifi = (
  ssid: string,
  password: string,
  is_new: boolean,
  staticIp?: StaticIp,
): ActionRecord => ({
  type: actionTypes.CONFIG_SET_WIFI,
  payload: { ssid, password, is_new, staticIp },
});
export const setupWifiComplete = withPayload<ConfigurationAnswer>(actionTypes.CONFIG_SET_WIFI_SUCCESS);
export const checkHCNetwork = withPayload<ConfigurationAnswer>(actionTypes.CONFIG_SET_WIFI_CHECK_WIFI_CODE);
export const setupLan = withPayload<Partial<StaticIp> & { ip_mode: Id; timezone?: string }>(
  actionTypes.CONFIG_SET_LAN,
);
export const setupLanComplete = withPayload<ConfigurationAnswer>(actionTypes.CONFIG_SET_LAN_SUCCESS);
export const setup3G = (
  apn: string,
  pin: string,
  user: string,
  pass: string,
  dial_number: string,
  timezone?: string,
): ActionRecord => ({
  type: actionTypes.CONFIG_SET_3G,
  payload: { apn, pin, user, pass, dial_number, timezone },
});
export const setup3GComplete = withPayload<ConfigurationAnswer>(actionTypes.CONFIG_SET_3G_SUCCESS);
export const setupAddMacComplete = withPayload<ConfigurationAnswer>(actionTypes.CONFIG_ADD_MAC_SUCCESS);
export const mapToHome = (ip_mode: Id, ip: string, timezone: string): ActionRecord => ({
  type: actionTypes.CONFIG_MAP_TO_HOME,
  payload: { ip_mode, ip, timezone },
});

export const getStatusHcs = withPayload<{ home_id?: Id }>(actionTypes.GET_STATUS_HCS);
export const getStatusHcsSuccess = withPayload<StatusHc[]>(actionTypes.GET_STATUS_HCS_SUCCESS);
export const getStatusHcsFailed = bare(actionTypes.GET_STATUS_HCS_FAILED);
export const localHcChangeStatus = withPayload<{
  mac: string;
  is_connect_cloud?: Flag;
  is_connect_local?: Flag;
}>(actionTypes.LOCAL_HC_CHANGE_STATUS);
