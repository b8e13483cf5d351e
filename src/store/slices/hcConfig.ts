import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import type { HomeRecord, Id } from '../types';
import { patch } from './patch';

export interface WifiList {
  lst: WifiNetwork[];
  loading: boolean;
}

/** A network as the hub or the voice speaker sees it. */
export interface WifiNetwork {
  /** Hubs say `name`, voice speakers `ssid`. */
  name?: string;
  ssid?: string;
  bssid?: string;
  frequency?: Id;
  signal?: Id;
  encryption?: string;
  mode?: string;
  /** 0 when the hub holds no password for it. */
  password?: Id;
  gateway?: string;
  dns?: string;
  /** What a voice speaker tells: the network asks for no password. */
  isOpen?: boolean;
  /** The password that a voice speaker holds for it; empty when it holds none. */
  psk?: string;
}

/** One set-up of a hub's network. A hub's configuration answers are laid over it with all their fields. */
export interface HcConfigState {
  /** From the login at the hub's own access point. */
  token?: string;
  infoCurrent?: { token?: string; mac?: string };
  wifilist: WifiList;
  home?: HomeRecord;
  typeConnection?: 'LAN' | 'WIFI' | '3G';
  /** The screen to return to at the end. */
  fromScene?: string;
  /** The hub that moves to another network; absent while a new hub is added. */
  macHcCurrentChange?: string;
  authorized_code?: string;
  mac?: string;
  /** Tries so far to add the hub to the home, or to see it online. */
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
      return patch(state, { typeConnection: payload });
    case actionTypes.CONFIG_SET_LAN:
      return patch(state, { typeConnection: 'LAN' });
    case actionTypes.CONFIG_SET_WIFI:
      return patch(state, { typeConnection: 'WIFI' });
    case actionTypes.CONFIG_LOGIN_LOCAL_SUCCESS:
      return { ...state, token: payload?.token, infoCurrent: { ...payload } };
    case actionTypes.CONFIG_FETCH_WIFI_LIST:
      return patch(state, { wifilist: patch(state.wifilist, { loading: true }) });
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
