import { createSelector } from 'reselect';
import { ROLE, USER_TYPE } from '../roles';
import type { RootState } from '../rootState';
import { readToken } from '../services/token';
import type { HomeUser, Id } from '../types';
import { listUsers } from './homeConfigSelectors';

export const signedInUserId = createSelector([({ config }: RootState) => config.token], (token) =>
  token ? readToken(token).userid : undefined,
);

/** Also before the profile has arrived, or when it never does. */
export const currentUserId = (state: RootState): Id | undefined =>
  state.config.userInfo.id ?? signedInUserId(state);

/** Peers send ids as numbers or as text; a member without one is nobody. */
export const findMember = (users: HomeUser[], userid: Id | null | undefined): HomeUser | undefined =>
  users.find((user) => user?.userid !== undefined && String(user.userid) === String(userid));

const NOBODY: HomeUser = {};

export const currentUserSelector = ({ authen }: RootState) => authen.currentUser;

/** What the open home has of the signed-in user, who is known by a phone number, else by an e-mail. */
export const getCurrentUserInfo = createSelector(
  [listUsers, currentUserSelector],
  (users, { phonenumber, email }): HomeUser =>
    users.find((user) => (phonenumber ? user.phone === phonenumber : email && user.email === email)) ??
    NOBODY,
);

/** Whether the open home is the signed-in user's own. */
export const isAdminSelector = ({ homeStatus }: RootState): boolean => Number(homeStatus.role) === ROLE.ADMIN;

/** Whether the signed-in user may change the open home's configuration. */
export const canEditSelector = (state: RootState): boolean =>
  isAdminSelector(state) ||
  Number(findMember(state.homeConfig.users, signedInUserId(state))?.user_type) === USER_TYPE.SUPPORTER;

/** Whether this is the signed-in user's password. The phone may have lost it, and an empty one proves nothing. */
export const isOwnPassword = ({ config }: RootState, typed: string): boolean =>
  !!typed && typed === config.user.password;
