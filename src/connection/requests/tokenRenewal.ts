import { otherTabs } from '@/platform/storage/otherTabs';
import * as authActions from '@/store/actions/authActions';
import { actionTypes } from '@/store/actionTypes';
import { readToken } from '@/store/services/token';
import type { ApiResult, Id } from '@/store/types';
import type { Manager } from '../manager.types';

const WAIT_FOR_RENEWAL_MS = 1000;
const OWN_PASSWORD_CHANGE_MS = 5000;

/** After a notice of a new password. One that the user has chosen in another tab is known here a moment later. */
export async function checkPassword(manager: Manager, homeid: Id | undefined): Promise<void> {
  if (otherTabs.shareStorage) {
    await new Promise((resolve) => setTimeout(resolve, OWN_PASSWORD_CHANGE_MS));
    const { email, phonenumber, password } = manager.getStore().getState().config.user;
    const isRemembered = email || phonenumber;
    if (isRemembered && newToken(await manager.login({ email, phonenumber, password }))) return;
  }
  reportPasswordChanged(manager, homeid);
}

/** The password was changed elsewhere: the user has to sign in again. */
function reportPasswordChanged(manager: Manager, homeid: Id | undefined): void {
  const { dispatch } = manager.getStore();
  dispatch({ type: actionTypes.ON_SYSTEM_USER_CHANGE_PASSWORD, payload: dispatch });
  manager._localData.deleteHomeStore(manager._currentUserid, homeid);
}

/** Keeps the cloud token valid by signing in again with the remembered account. */
export const tokenRenewal = (manager: Manager) => {
  /**
   * The manager takes the token before the store does, so that the listener sees no new sign-in in it. A new one that
   * counts as expired tells of a clock that is ahead: only a refusal will show when it ends.
   */
  function adoptToken(token: string): void {
    const { expiry } = readToken(token);
    manager._currentTokenServer = token;
    manager._currentTimeExpired = expiry && !isPast(expiry) ? expiry : null;
    manager.getStore().dispatch(authActions.refreshToken(token));
  }

  async function processRelogin(password: string): Promise<void> {
    const { email, phonenumber } = manager.getStore().getState().config.user;
    const { _curentHomeId: homeid, _currentUserid: userid } = manager;
    // Who isn't to be remembered can't be signed in again, and goes on with the session there is.
    if (email || phonenumber) {
      const token = newToken(await manager.login({ email, phonenumber, password }));
      // Signed out, or in as somebody else, in the meantime.
      if (!manager.isLogin || manager._currentUserid !== userid) return;
      if (!token) return reportPasswordChanged(manager, homeid);
      adoptToken(token);
    }
    manager.getStore().dispatch(authActions.loginSuccess({ data: { email, phonenumber, password } }));
  }

  return {
    processRelogin,

    async processTokenExpired(token: string | undefined, isRefused = false): Promise<string | undefined> {
      const { _currentTimeExpired: end } = manager;
      const isOver = end === null ? isRefused : isPast(end);
      if (!token || token !== manager._currentTokenServer || !isOver) return token;
      const userid = manager._currentUserid;
      // Never the token of somebody who has signed in since.
      const latest = () => (manager._currentUserid === userid && manager._currentTokenServer) || token;
      if (manager._waitForRefreshToken) {
        while (manager._waitForRefreshToken)
          await new Promise((resolve) => setTimeout(resolve, WAIT_FOR_RENEWAL_MS));
        return latest();
      }
      const { email, phonenumber, password } = manager.getStore().getState().config.user;
      if (!password || !(email || phonenumber)) return token;

      manager._waitForRefreshToken = true;
      const result = await manager.login({ email, phonenumber, password });
      manager._waitForRefreshToken = false;
      const renewed = newToken(result);
      // Otherwise the user has signed out or signed in anew.
      if (renewed && manager._currentTokenServer === token) adoptToken(renewed);
      return latest();
    },

    /** After the user changed the password in this app: signs in with it, and ignores the hub's notice of it. */
    userChangePassword(newPassword: string): void {
      manager._userChangePassword = true;
      setTimeout(() => {
        manager._userChangePassword = false;
      }, OWN_PASSWORD_CHANGE_MS);
      if (newPassword) void processRelogin(newPassword);
    },
  };
};

const isPast = (seconds: number): boolean => seconds * 1000 <= Date.now();

const newToken = (result: ApiResult | undefined): string | undefined =>
  result?.success && result.statusCode === 200 ? result.data?.access_token : undefined;
