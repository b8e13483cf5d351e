import { browserTabs } from '@/platform/storage/browserTabs';
import * as authActions from '@/store/actions/authActions';
import { actionTypes } from '@/store/actionTypes';
import { decodeToken } from '@/store/services/token';
import type { ApiResult, Id } from '@/store/types';
import type { Manager } from '../manager.types';

const WAIT_FOR_RENEWAL_MS = 1000;
const OWN_PASSWORD_CHANGE_MS = 5000;

/**
 * Called after a notice that the password was changed. If another tab has changed it, the new password appears in the
 * shared storage a moment later, and the user needn't sign in again.
 */
export async function checkPassword(manager: Manager, homeid: Id | undefined): Promise<void> {
  if (browserTabs.isStorageShared) {
    await new Promise((resolve) => setTimeout(resolve, OWN_PASSWORD_CHANGE_MS));
    const { email, phonenumber, password } = manager.getStore().getState().config.user;
    const loginName = email || phonenumber;
    if (loginName && getNewToken(await manager.login({ email, phonenumber, password }))) return;
  }
  reportPasswordChanged(manager, homeid);
}

/** Makes the user sign in again after the password has changed. */
function reportPasswordChanged(manager: Manager, homeid: Id | undefined): void {
  const { dispatch } = manager.getStore();
  dispatch({ type: actionTypes.ON_SYSTEM_USER_CHANGE_PASSWORD, payload: dispatch });
  manager._localData.deleteHomeStore(manager._currentUserid, homeid);
}

/** Keeps the cloud token valid by signing in again with the remembered account. */
export const tokenRenewal = (manager: Manager) => {
  /**
   * Sets the token in the manager before the store. Otherwise the store listener would handle it as a new sign-in. If a
   * new token looks expired, the phone's clock is fast. The token is then used until the cloud refuses it.
   */
  function adoptToken(token: string): void {
    const { expiry } = decodeToken(token);
    manager._currentTokenServer = token;
    manager._currentTimeExpired = expiry && !isPast(expiry) ? expiry : null;
    manager.getStore().dispatch(authActions.refreshToken(token));
  }

  async function processRelogin(password: string): Promise<void> {
    const { email, phonenumber } = manager.getStore().getState().config.user;
    const { _curentHomeId: homeid, _currentUserid: userid } = manager;
    // Requests that the cloud refuses from now on wait for the new token.
    manager._waitForRefreshToken = true;
    // Without "Remember me", the store has no email or phone number, so the user has to sign in again.
    const result = email || phonenumber ? await manager.login({ email, phonenumber, password }) : undefined;
    manager._waitForRefreshToken = false;
    // The user has signed out or switched accounts during the login request.
    if (!manager.isLogin || manager._currentUserid !== userid) return;
    const token = getNewToken(result);
    if (!token) return reportPasswordChanged(manager, homeid);
    adoptToken(token);
    manager.getStore().dispatch(authActions.loginSuccess({ data: { email, phonenumber, password } }));
  }

  return {
    processRelogin,

    async processTokenExpired(token: string | undefined, isRefused = false): Promise<string | undefined> {
      const { _currentTimeExpired: expiry } = manager;
      const isRenewing = isRefused && manager._waitForRefreshToken;
      const isExpired = isRenewing || (expiry === null ? isRefused : isPast(expiry));
      if (!token || token !== manager._currentTokenServer || !isExpired) return token;
      const userid = manager._currentUserid;
      // If another user signs in during the renewal, that user's token isn't returned.
      const getLatestToken = () =>
        (manager._currentUserid === userid && manager._currentTokenServer) || token;
      if (manager._waitForRefreshToken) {
        while (manager._waitForRefreshToken)
          await new Promise((resolve) => setTimeout(resolve, WAIT_FOR_RENEWAL_MS));
        return getLatestToken();
      }
      const { email, phonenumber, password } = manager.getStore().getState().config.user;
      if (!password || !(email || phonenumber)) return token;

      manager._waitForRefreshToken = true;
      const result = await manager.login({ email, phonenumber, password });
      manager._waitForRefreshToken = false;
      const renewedToken = getNewToken(result);
      // Doesn't replace a token that has changed during the login request, because the user may have signed out or in
      // again.
      if (renewedToken && manager._currentTokenServer === token) adoptToken(renewedToken);
      return getLatestToken();
    },

    /**
     * Called after the user has changed the password in this app. Signs in with the new password if the account is
     * remembered, and otherwise asks the user to do so. Ignores notices of the change for a few seconds, because they
     * would ask the user, too.
     */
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

const getNewToken = (result: ApiResult | undefined): string | undefined =>
  result?.success && result.statusCode === 200 ? result.data?.access_token : undefined;
