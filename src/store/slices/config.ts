import { brandConfig } from '@/platform/environment/brand';
import type { Language } from '@/strings';
import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { DISPLAY_TYPE_DEFAULT, type DisplayType } from '../displaySizes';
import { parseHomes, parseProfile } from '../protocol/recordParsers';
import type { HomeRecord, Id } from '../types';
import { patchState } from './patchState';

interface RememberedUser {
  username: string;
  phonenumber: string;
  email?: string;
  /** Left out of the stored settings, because the credential store keeps it. */
  password: string;
}

/** The account's profile as the cloud delivers it; empty before sign-in. */
export interface UserInfo {
  id?: Id;
  username?: string;
  name?: string;
  email?: string;
  phone?: string;
  phonenumber?: string;
  /** A URL, or the id of a picture that ships with the app. */
  avatar?: string | number;
  /** Seconds since 1970. */
  created_at?: number;
  voice_active?: Id;
  voice_integrated?: Id;
  pin_code?: string;
}

export interface Country {
  cca2: string;
  callingCode: string;
}

/** The user's settings and the signed-in account. This is the only slice that is kept across restarts. */
export interface ConfigState {
  language: Language;
  orientation: 'PORTRAIT' | 'LANDSCAPE';
  theme: string;
  barStyle: 'light-content' | 'dark-content';
  showStatusBar: boolean;
  notify: boolean;
  vibrate: boolean;
  firstInstall: boolean;
  /** Whether to remember the account and to sign in automatically at the next start. */
  autoLogin: boolean;
  loginWithEmail: boolean;
  country: Country;
  user: RememberedUser;
  userInfo: UserInfo;
  token?: string;
  current_home_id?: Id;
  /** `brightness` goes from 0 to 100. */
  customTheme: { imageBackground?: string | number; brightness: number };
  notificationDevice: { token: string | null; userId: string | null };
  /** The last loaded list of homes, which is shown immediately at the next start. */
  homes: HomeRecord[];
  logConfig: { enable: boolean; number_press: number; url_server: string };
  displayType: DisplayType;
  typeConnection: 'cloud' | 'auto';
  engineerMode: boolean;
  /** Whether the remote log is sent to a server on the developer's own machine. */
  localhost: boolean;
  roomSortBy: 'small' | 'auto' | 'large';
  hadChangeTypeConnect: boolean;
  notifyWhenHadNewFwHC: {
    enable: boolean;
    /** The firmware that the user has ignored last. */
    firmware?: Id;
    /** All firmware that the user has ignored, because the hubs of each home may have their own. */
    ignored?: Id[];
  };
  typeServer?: string;
}

const noUser: RememberedUser = { username: '', phonenumber: '', password: '' };

export const configInitial: Readonly<ConfigState> = {
  language: 'en',
  orientation: 'PORTRAIT',
  theme: brandConfig.isVesk ? 'light-theme' : 'dark-theme',
  barStyle: 'light-content',
  showStatusBar: true,
  notify: true,
  vibrate: true,
  firstInstall: false,
  autoLogin: true,
  loginWithEmail: false,
  country: brandConfig.DEDAULT_COUNTRY,
  user: noUser,
  userInfo: {},
  token: undefined,
  current_home_id: undefined,
  customTheme: { imageBackground: undefined, brightness: 60 },
  notificationDevice: { token: null, userId: null },
  homes: [],
  logConfig: { enable: true, number_press: 6, url_server: '' },
  displayType: { fontSizeType: DISPLAY_TYPE_DEFAULT.key, iconSizeType: DISPLAY_TYPE_DEFAULT.key },
  typeConnection: 'cloud',
  engineerMode: false,
  localhost: false,
  roomSortBy: 'auto',
  hadChangeTypeConnect: false,
  notifyWhenHadNewFwHC: { enable: true, firmware: undefined },
  typeServer: undefined,
};

export const configReducer = (
  state = configInitial,
  { type, payload, needConfirm }: AppAction,
): ConfigState => {
  switch (type) {
    case actionTypes.SET_LANGUAGE:
      return patchState(state, { language: payload });
    case actionTypes.SET_ORIENTATION:
      return patchState(state, { orientation: payload });
    case actionTypes.SET_THEME:
      return patchState(state, { theme: payload, barStyle: 'light-content' });
    case actionTypes.SET_TYPE_DISPLAY:
      return patchState(state, { displayType: patchState(state.displayType, payload ?? {}) });
    case actionTypes.SET_IMAGE_BACKGROUND:
      return patchState(state, { customTheme: patchState(state.customTheme, payload ?? {}) });
    case actionTypes.SET_SHOW_HIDE_STATUS_BAR:
      return patchState(state, { showStatusBar: payload });
    case actionTypes.SET_NOTIFYCATION:
      return patchState(state, { notify: payload });
    case actionTypes.SET_VIBRATE:
      return patchState(state, { vibrate: payload });
    case actionTypes.SET_FIRST_INSTALL:
      return patchState(state, { firstInstall: payload });
    case actionTypes.CHANGE_COUNTRY:
      return patchState(state, { country: payload });
    case actionTypes.CHANGE_SETTING_SORT_ROOM:
      return patchState(state, { roomSortBy: getNextRoomSort(state.roomSortBy) });

    case actionTypes.REMEMBER_ACCOUNT:
      return patchState(state, { autoLogin: payload ?? !state.autoLogin });
    case actionTypes.CHANGE_TYPE_LOGIN:
      return patchState(state, { loginWithEmail: !state.loginWithEmail });
    case actionTypes.LOGIN_SUCCESS:
      return withSignedInUser(state, payload?.data ?? {}, payload?.token);
    case actionTypes.LOGOUT:
      return {
        ...state,
        user: noUser,
        userInfo: {},
        token: undefined,
        current_home_id: undefined,
        homes: [],
        // Marks the phone as not registered for push messages. Otherwise the app wouldn't register it for the next
        // account, which would get no alarms.
        notificationDevice: patchState(state.notificationDevice, { token: null }),
      };
    case actionTypes.REFRESH_TOKEN:
    case actionTypes.SET_TOKEN:
      return patchState(state, { token: payload });
    case actionTypes.CREATE_PASSWORD_SUCCESS:
      return patchState(state, {
        user: {
          ...state.user,
          password: payload?.password,
          phonenumber: payload?.phonenumber || '',
          email: payload?.email || '',
        },
      });

    case actionTypes.GET_USER_INFOR_SUCCESS:
      return patchState(state, { userInfo: parseProfile(payload) ?? {} });
    case actionTypes.USER_UPDATE_PROFILE_SUCCESS:
      return needConfirm ? state : patchState(state, { userInfo: { ...state.userInfo, ...payload } });
    case actionTypes.USER_UPDATE_PROFILE_CONFIRM_SUCCESS:
      return patchState(state, {
        user: withNewContact(state.user, payload),
        userInfo: { ...state.userInfo, ...payload, phone: payload?.phonenumber ?? state.userInfo.phone },
      });
    case actionTypes.ENABLE_VOICE_SERVICE_SUCCESS:
      return patchState(state, { userInfo: patchState(state.userInfo, { voice_active: payload ? 1 : 0 }) });

    case actionTypes.GET_LIST_HOME_SUCCESS:
    case actionTypes.REFRESH_LIST_HOME_SUCCESS:
      return patchState(state, { homes: parseHomes(payload) });
    case actionTypes.CLEAR_CACHE_LIST_HOME:
      return patchState(state, { homes: [] });
    case actionTypes.SELECT_HOME:
      return patchState(state, { current_home_id: payload?.homeid ?? payload?.id });
    case actionTypes.DELETE_HOME_SUCCESS:
      return String(payload) === String(state.current_home_id)
        ? patchState(state, { current_home_id: undefined })
        : state;
    case 'user-change-permission':
      return patchState(state, { current_home_id: undefined });

    case actionTypes.ADD_USER_ID_DEVICE:
    case actionTypes.ADD_USER_ID_DEVICE_SUCCESS:
      return patchState(state, {
        notificationDevice: patchState(state.notificationDevice, {
          token: payload?.token || state.notificationDevice.token,
          userId: payload?.userId || state.notificationDevice.userId,
        }),
      });
    case actionTypes.REMOVE_USER_ID_DEVICE_SUCCESS:
      return patchState(state, { notificationDevice: patchState(state.notificationDevice, { token: null }) });
    case actionTypes.NOTIFY_WHEN_HAD_NEW_FW_HC:
      return patchState(state, { notifyWhenHadNewFwHC: payload });

    case actionTypes.CHANGE_TYPE_CONNECTION:
      return patchState(state, { typeConnection: payload });
    case actionTypes.SET_TYPE_CONNECTION:
      return patchState(state, {
        typeConnection: state.hadChangeTypeConnect ? payload : state.typeConnection,
        hadChangeTypeConnect: false,
      });
    case actionTypes.SERVER_CHANGE_TYPE:
      return patchState(state, { typeServer: payload });
    case actionTypes.CHANGE_ENGINEER_MODE:
      return patchState(state, { engineerMode: !state.engineerMode });
    case actionTypes.LOGS_CHANGE_TYPE:
      return patchState(state, { localhost: !state.localhost });
    case actionTypes.FIREBASE_CONFIG_LOG_CHANGE:
      return patchState(state, { logConfig: patchState(state.logConfig, payload ?? {}) });
    default:
      return state;
  }
};

type Contact = Pick<UserInfo, 'email' | 'phonenumber'>;

/** Updates the email address or phone number that the user signs in with, after it has been changed. */
export const withNewContact = <User extends Contact>(
  user: User,
  { email, phonenumber }: Contact = {},
): User => ({
  ...user,
  ...(user.email && email ? { email } : {}),
  ...(user.phonenumber && phonenumber ? { phonenumber } : {}),
});

const getNextRoomSort = (current: string): ConfigState['roomSortBy'] => {
  if (current === 'auto') return 'large';
  return current === 'small' ? 'auto' : 'small';
};

/** Stores the account after a sign-in. The automatic sign-in at start has no new token, so the stored one stays. */
const withSignedInUser = (
  state: ConfigState,
  data: Partial<RememberedUser>,
  token?: string,
): ConfigState => ({
  ...state,
  user: {
    username: state.autoLogin ? data.username || state.user.username : '',
    phonenumber: (state.autoLogin && data.phonenumber) || '',
    email: state.autoLogin ? data.email : '',
    password: data.password ?? '',
  },
  token: token || state.token,
});
