import { createSelector } from 'reselect';
import { ROLE, USER_TYPE } from '../roles';
import type { RootState } from '../rootState';
import { decodeToken } from '../services/token';
import type { HomeUser, Id } from '../types';
import { listUsers } from './homeConfigSelectors';

export const selectSignedInUserId = createSelector([({ config }: RootState) => config.token], (token) =>
  token ? decodeToken(token).userid : undefined,
);

/** Returns the signed-in user's id. Reads it from the token if the profile hasn't been loaded. */
export const selectCurrentUserId = (state: RootState): Id | undefined =>
  state.config.userInfo.id ?? selectSignedInUserId(state);

/** Finds a member by id, as a number or a string. Members without an id never match. */
export const findMember = (users: HomeUser[], userid: Id | null | undefined): HomeUser | undefined =>
  users.find((user) => user?.userid !== undefined && String(user.userid) === String(userid));

const NO_USER: HomeUser = {};

export const currentUserSelector = ({ authen }: RootState) => authen.currentUser;

/**
 * The signed-in user's member record in the current home, found by phone number or, for accounts without one, by email
 * address.
 */
export const getCurrentUserInfo = createSelector(
  [listUsers, currentUserSelector],
  (users, { phonenumber, email }): HomeUser =>
    users.find((user) => (phonenumber ? user.phone === phonenumber : email && user.email === email)) ??
    NO_USER,
);

/** Whether the signed-in user is the current home's administrator. */
export const isAdminSelector = ({ homeStatus }: RootState): boolean => Number(homeStatus.role) === ROLE.ADMIN;

/** Whether the signed-in user may change the current home's configuration. */
export const canEditSelector = (state: RootState): boolean =>
  isAdminSelector(state) ||
  Number(findMember(state.homeConfig.users, selectSignedInUserId(state))?.user_type) === USER_TYPE.SUPPORTER;

/**
 * Whether the user has typed their own password. An empty text never matches, because the stored password may be
 * missing.
 */
export const isCurrentPassword = ({ config }: RootState, typed: string): boolean =>
  !!typed && typed === config.user.password;
