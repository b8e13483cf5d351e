import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { parseTessos } from '../protocol/recordParsers';
import type { Flag, Id, TessoRecord } from '../types';
import type { WifiList } from './hcConfig';
import { patchState } from './patchState';

/** A voice that a speaker can use. `sample` is the speaker's `region_voice_key` for this voice. */
export interface TessoVoice {
  name: string;
  sample: string;
}

/** A command button. `rule_id` is the scene that it runs, if any. */
export interface TessoButton {
  btn_id: Id;
  id?: Id;
  name?: string;
  rule_id?: Id;
}

interface TessoSetting {
  /** `start_time` and `end_time` are full hours of the day. */
  silent_mode: { enable: Flag; active: Flag; start_time: number; end_time: number };
  bluetooth: { active: Flag };
  volume: number;
  mute: Flag;
  version: string;
  language: string;
}

/** A status message from a speaker. `payload.cmd` determines which fields it contains. */
export interface TessoStatusMessage {
  tesso_id?: Id;
  payload?: TessoStatus;
}

interface TessoStatus {
  cmd: string;
  /** Whether the speaker has been removed. Only "removeTesso" messages contain this field. */
  success?: boolean;
  online?: Flag;
  bluetooth?: Flag;
  volume?: number;
  mute?: Flag;
  region_voice_key?: string;
  enable?: Flag;
  active?: Flag;
  start_time?: number;
  end_time?: number;
}

/** The voice speakers of the home, and the state of a set-up. */
export interface TessoState {
  token?: string;
  /** True from the sign-in to the speaker until the speaker is in set-up mode. */
  isConfig: boolean;
  wifilist: WifiList;
  /** Number of attempts so far at the current set-up step. */
  tessoCountCheckAuthen: number;
  info: { macAddr?: string; tesso_id?: Id };
  config: { WORKING_MODE?: string };
  defaultSetting: TessoSetting;
  tessoList: { data: TessoRecord[]; loading: boolean; hasFailed?: boolean };
  listVoices: TessoVoice[];
  /** Closes the top set-up screen. Used by the workflow when it gives up. */
  navigation?: { pop(): void };
  listButton: { data: TessoButton[]; loading: boolean; hasFailed?: boolean };
}

const initial: Readonly<TessoState> = {
  token: undefined,
  isConfig: false,
  wifilist: { lst: [], loading: false },
  tessoCountCheckAuthen: 0,
  info: {},
  config: {},
  defaultSetting: {
    silent_mode: { enable: 0, active: 1, start_time: 23, end_time: 5 },
    bluetooth: { active: 0 },
    volume: 25,
    mute: 0,
    version: 'tesso',
    language: 'vi-VN',
  },
  tessoList: { data: [], loading: false },
  listVoices: [],
  navigation: undefined,
  listButton: { loading: false, data: [] },
};

export const tessoReducer = (state = initial, { type, payload }: AppAction): TessoState => {
  switch (type) {
    case actionTypes.LOGOUT:
      return initial;
    case actionTypes.SELECT_HOME:
      return { ...state, tessoList: initial.tessoList, listButton: initial.listButton };
    case actionTypes.TESSO_LOGIN:
      // Clears the previous speaker's data. Otherwise its MAC address could be sent to the cloud for the new speaker.
      return { ...state, isConfig: true, tessoCountCheckAuthen: 0, info: {}, config: {} };
    case actionTypes.TESSO_LOGIN_SUCCESS:
      return patchState(state, { token: payload?.access_token });
    case actionTypes.TESSO_SET_DEVICE_CONFIG_SUCCESS:
      return patchState(state, { isConfig: false });
    case actionTypes.TESSO_GET_DEVICE_INFO_SUCCESS:
      return patchState(state, { info: payload });
    case actionTypes.TESSO_GET_DEVICE_CONFIG_SUCCESS:
      return patchState(state, { config: payload });
    case actionTypes.TESSO_GET_SETTING_INFO_SUCCESS:
      return patchState(state, { defaultSetting: payload });
    case actionTypes.TESSO_GET_NAVIGATION:
      return patchState(state, { navigation: payload });

    case actionTypes.TESSO_GET_LIST_WIFI:
      return patchState(state, { wifilist: patchState(state.wifilist, { loading: true }) });
    case actionTypes.TESSO_GET_LIST_WIFI_SUCCESS:
      return { ...state, wifilist: { loading: false, lst: payload ?? [] } };
    case actionTypes.TESSO_GET_LIST_WIFI_FAILED:
      return patchState(state, { wifilist: patchState(state.wifilist, { loading: false }) });

    case actionTypes.TESSO_MAP_HOME:
    case actionTypes.TESSO_CHECK_NETWORK:
    case actionTypes.TESSO_CHECK_RESET:
      return { ...state, tessoCountCheckAuthen: state.tessoCountCheckAuthen + 1 };
    case actionTypes.TESSO_MAP_HOME_SUCCESS:
      return { ...state, info: { ...state.info, ...payload }, tessoCountCheckAuthen: 0 };
    case actionTypes.TESSO_CHECK_RESET_SUCCESS:
      return patchState(state, { tessoCountCheckAuthen: 0 });

    case actionTypes.TESSO_GET_LIST:
      return patchState(state, { tessoList: patchState(state.tessoList, { loading: true }) });
    case actionTypes.TESSO_GET_LIST_SUCCESS:
      return { ...state, tessoList: { loading: false, data: parseTessos(payload) } };
    case actionTypes.TESSO_GET_LIST_FAILED:
      return patchState(state, {
        tessoList: patchState(state.tessoList, { loading: false, hasFailed: true }),
      });
    case actionTypes.TESSO_GET_LIST_VOICE_SUCCESS:
      return patchState(state, { listVoices: payload ?? [] });
    case actionTypes.TESSO_GET_LIST_BUTTON:
      return patchState(state, { listButton: patchState(state.listButton, { loading: true }) });
    case actionTypes.TESSO_GET_LIST_BUTTON_SUCCESS:
      return { ...state, listButton: { loading: false, data: payload ?? [] } };
    case actionTypes.TESSO_GET_LIST_BUTTON_FAILED:
      return patchState(state, {
        listButton: patchState(state.listButton, { loading: false, hasFailed: true }),
      });

    case actionTypes.TESSO_CHANGE_ROOM_SUCCESS:
      return withSpeaker(state, payload.tesso_id, { room_id: payload.room_id });
    case actionTypes.TESSO_RENAME_SUCCESS:
      return withSpeaker(state, payload.tesso_id, { name: payload.name });
    case actionTypes.TESSO_CHANGE_STATUS:
      return withStatus(state, payload ?? {});
    default:
      return state;
  }
};

/** Compares ids as strings, because the list and the status messages may use different types. */
const isSpeaker = ({ id }: TessoRecord, tesso_id: unknown): boolean => String(id) === String(tesso_id);

const withSpeaker = (state: TessoState, tesso_id: unknown, fields: Partial<TessoRecord>): TessoState => {
  const { data } = state.tessoList;
  if (!data.some((speaker) => isSpeaker(speaker, tesso_id))) return state;
  const changed = data.map((speaker) =>
    isSpeaker(speaker, tesso_id) ? patchState(speaker, fields) : speaker,
  );
  return { ...state, tessoList: { ...state.tessoList, data: changed } };
};

const withStatus = (state: TessoState, { tesso_id, payload }: TessoStatusMessage): TessoState => {
  if (!payload) return state;
  if (payload.cmd === 'removeTesso') {
    if (payload.success === false) return state;
    const data = state.tessoList.data.filter((speaker) => !isSpeaker(speaker, tesso_id));
    return { ...state, tessoList: { ...state.tessoList, data } };
  }
  return withSpeaker(state, tesso_id, changedFields(payload));
};

/** Converts the fields of a status message to those of the speaker's record. */
const changedFields = ({ cmd, ...status }: TessoStatus): Partial<TessoRecord> => {
  switch (cmd) {
    case 'tessoOnline':
      return { is_connect: status.online };
    case 'bluetoothOnOff':
      return { bluetooth: status.bluetooth };
    case 'changeVolume':
      return { volume: status.volume, enable_mute: status.mute };
    case 'changeVoice':
      return { region_voice_key: status.region_voice_key };
    case 'setTimeSilent': {
      const fields = {
        silent_enable: status.enable,
        silent_active: status.active,
        silent_start_time: status.start_time,
        silent_end_time: status.end_time,
      };
      return Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null));
    }
    default:
      return {};
  }
};
