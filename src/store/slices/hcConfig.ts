import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import type { HomeRecord, Id } from '../types';
import { patchState } from './patchState';

export interface WifiList {
  lst: WifiNetwork[];
  loading: boolean;
}

/** A Wi-Fi network that the hub or the voice speaker has found. */
export interface WifiNetwork {
  /** The network's name: `name` from hubs, `ssid` from voice speakers. */
  name?: string;
  ssid?: string;
  bssid?: string;
  frequency?: Id;
  signal?: Id;
  encryption?: string;
  mode?: string;
  /** 0 if the hub has no stored password for the network. */
  password?: Id;
  gateway?: string;
  dns?: string;
  /** Whether the network needs no password. Only set by voice speakers. */
  isOpen?: boolean;
  /** The password that a voice speaker has stored for the network. Empty if it has none. */
  psk?: string;
}

/** The state of a hub's network set-up. All fields of the hub's responses are merged into it. */
export interface HcConfigState {
  /** The token from the sign-in at the hub's own access point. */
  token?: string;
  infoCurrent?: { token?: string; mac?: string };
  wifilist: WifiList;
  home?: HomeRecord;
  typeConnection?: 'LAN' | 'WIFI' | '3G';
  /** The screen to return to after the set-up. */
  fromScene?: string;
  /** The MAC address of the hub that moves to another network. Undefined while a new hub is added. */
  macHcCurrentChange?: string;
  authorized_code?: string;
  mac?: string;
  /** Number of attempts so far to add the hub to the home, or to find it online. */
  countCheckAuthorizedCode: number;
}

const newSetup = { wifilist: { lst: [], loading: false }, countCheckAuthorizedCode: 0 };
const initial: Readonly<HcConfigState> = { ...newSetup, fromScene: 'edithome' };

export const hcConfigReducer = (state = initial, { type, payload }: AppAction): HcConfigState => {
  switch (type) {
    case actionTypes.LOGOUT:
      return initial;
    case actionTypes.CONFIG_SELECT_HOME_TO_CONFIG:
      return {
        ...newSetup,
        home: payload?.home,
        fromScene: payload?.fromScene,
        macHcCurrentChange: payload?.macHcCurrentChange,
      };
    case actionTypes.CONFIG_SELECT_TYPE_CONNECTION:
      return patchState(state, { typeConnection: payload });
    case actionTypes.CONFIG_SET_LAN:
      return patchState(state, { typeConnection: 'LAN' });
    case actionTypes.CONFIG_SET_WIFI:
      return patchState(state, { typeConnection: 'WIFI' });
    case actionTypes.CONFIG_LOGIN_LOCAL_SUCCESS:
      return { ...state, token: payload?.token, infoCurrent: { ...payload } };
    case actionTypes.CONFIG_FETCH_WIFI_LIST:
      return patchState(state, { wifilist: patchState(state.wifilist, { loading: true }) });
    case actionTypes.CONFIG_FETCH_WIFI_LIST_SUCCESS:
      return { ...state, wifilist: { lst: payload ?? [], loading: false } };
    case actionTypes.CONFIG_SET_WIFI_SUCCESS:
    case actionTypes.CONFIG_SET_LAN_SUCCESS:
    case actionTypes.CONFIG_SET_3G_SUCCESS:
    case actionTypes.CONFIG_ADD_MAC_SUCCESS:
      return { ...state, ...payload, countCheckAuthorizedCode: state.countCheckAuthorizedCode + 1 };
    case actionTypes.CONFIG_SET_WIFI_CHECK_WIFI_CODE:
      return { ...state, countCheckAuthorizedCode: state.countCheckAuthorizedCode + 1 };
    default:
      return state;
  }
};
