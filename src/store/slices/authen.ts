/*
 * Keeps what is known about the current session: the account, whether it is signed in, the links
 * to the hubs, the phone's position and two sets of login data. Each action replaces its own part
 * of the state and leaves the others as they are. Unlike the settings slice, this one keeps the
 * account when the user signs out.
 */
import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { parseHubLinks } from '../protocol/recordParsers';
import type { Flag } from '../types';
import { withNewContact } from './config';
import { patchState } from './patchState';

/** How a hub of the current home is connected. */
export interface StatusHc {
  mac: string;
  is_connect_local: Flag;
  is_connect_cloud: Flag;
}

export interface AuthenState {
  /** The account that signed in last, without its password. Kept after a sign-out. */
  currentUser: { username?: string; email?: string; phonenumber?: string };
  loginSuccess: boolean;
  statusHcs: StatusHc[];
  /** The phone's last position. */
  location?: { coords: { latitude: number; longitude: number } };
  authenData: Record<string, unknown>;
  localLoginData: Record<string, unknown>;
}

const initial: Readonly<AuthenState> = {
  currentUser: {},
  loginSuccess: false,
  statusHcs: [],
  location: undefined,
  authenData: {},
  localLoginData: {},
};

export const authenReducer = (state = initial, { type, payload }: AppAction): AuthenState => {
  switch (type) {
    case actionTypes.LOGIN_SUCCESS: {
      // The password is taken out before the rest is stored. The rest replaces the previous
      // account instead of being merged into it, and a missing payload leaves an empty account.
      const { password: _password, ...currentUser } = payload?.data ?? {};
      return { ...state, currentUser, loginSuccess: true };
    }
    case actionTypes.USER_UPDATE_PROFILE_CONFIRM_SUCCESS:
      // Only a contact that the account already has is replaced: an account with just an email
      // address doesn't gain a phone number here.
      return { ...state, currentUser: withNewContact(state.currentUser, payload) };
    case actionTypes.LOGOUT:
      return patchState(state, { loginSuccess: false });
    case actionTypes.GET_STATUS_HCS_SUCCESS:
      return patchState(state, { statusHcs: parseHubLinks(payload) });
    case actionTypes.CHANGE_LOCATION:
      return patchState(state, { location: payload });
    case actionTypes.GET_USER_AUTHEN_SUCCESS:
      // The copy replaces the old data as a whole, and a null payload gives an empty object.
      return { ...state, authenData: { ...payload } };
    case actionTypes.LOCAL_LOGIN_HC:
      return { ...state, localLoginData: { ...payload } };
    default:
      return state;
  }
};
