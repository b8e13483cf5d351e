import { demoSettings } from '@/demo/demoSettings';
import { updates } from '@/platform/updates';
import { changeStatusConnection, receivedNotificationAct } from '@/store/actions/statusActions';
import { API_STATUS } from '@/store/protocol/endpoints';
import type { RootState } from '@/store/rootState';
import { canEditSelector } from '@/store/selectors/memberSelectors';
import { decodeToken } from '@/store/services/token';
import { getCurrentHomeAccess, toHomeAccess } from '../home/currentHome';
import type { Manager } from '../manager.types';
import { reconnectLostLinks } from './reconnectLostLinks';

/**
 * Runs after every action and handles changes in the store. Each handler saves the new value before it dispatches an
 * action. Otherwise that action would make the handler run again for the same change.
 */
export const storeListener = (manager: Manager) => {
  function handleTokenChange({ config }: RootState): void {
    const { token } = config;
    if (!token || token === manager._currentTokenServer) return;
    // Ignores a demo token that is left from the last run, because the cloud would refuse it.
    if (token === demoSettings.token && !manager._isBotSever) return;
    const { expiry, userid } = decodeToken(token);
    // If another browser tab has renewed the user's token, the connections stay open. After a sign-out, `_socket` is
    // undefined, so a new sign-in of the same user opens new connections.
    const isRenewed = manager._socket && userid !== undefined && userid === manager._currentUserid;
    manager._currentTokenServer = token;
    manager._currentTimeExpired = expiry ?? null;
    if (isRenewed) return;
    if (userid !== undefined) {
      manager._currentUserid = userid;
      manager._groupJoinCurrent = [`user_${userid}`];
    }
    manager.disconnectSoket();
    manager.disconnectSoketLocal();
    manager.connectSocket(token);
  }

  function handleHomesChange({ listHome }: RootState): void {
    if (listHome === manager._listHomeCurrent) return;
    manager._listHomeCurrent = listHome;
    manager._homes = listHome.map(toHomeAccess);
    const current = getCurrentHomeAccess(manager);
    if (current) manager._currentTokenLocal = current.token;
  }

  function notifyHomeOffline({ homeStatus, authen }: RootState): void {
    const isOffline = Number(homeStatus.is_connect) === 0;
    if (isOffline === manager._isHomeOffline) return;
    manager._isHomeOffline = isOffline;
    const isConnected = manager._isConnectedSocketLocal || manager._isConnectedSocketSever;
    if (isOffline && manager._curentHomeId !== undefined && authen.loginSuccess && !isConnected)
      manager
        .getStore()
        .dispatch(receivedNotificationAct([{ errorCode: API_STATUS.HOME_OFFLINE, type: 'warning' }]));
  }

  function handleConnectionTypeChange({ config }: RootState): void {
    if (config.typeConnection === manager._typeConnection) return;
    manager._typeConnection = config.typeConnection;
    processChangeTypeConnect();
  }

  function handleSignInChange({ authen, config }: RootState): void {
    manager.isLogin = authen.loginSuccess;
    updates.user = manager.isLogin ? String(manager._currentUserid) : undefined;
    // Checks the token instead of `isLogin`, which is still false when a session without "Remember me" ends at the next
    // start of the app.
    if (config.token || !manager._currentTokenServer) return;
    // The user has signed out: no later request may carry a token of the old account.
    manager._signOuts += 1;
    manager.leaveHome();
    manager._curentHomeId = undefined;
    manager._currentTokenServer = undefined;
    manager._currentTimeExpired = null;
    manager._currentTokenLocal = undefined;
  }

  let isAway = false;
  function handleAppStateChange({ appState }: RootState): void {
    const wasAway = isAway;
    isAway = appState.currentState === 'APP_STATE_BACKGROUND';
    if (wasAway && !isAway) reconnectLostLinks(manager);
  }

  /** In cloud-only mode the cloud counts as connected, whatever the state of its socket. */
  function processChangeTypeConnect(): void {
    if (manager._typeConnection === 'cloud') {
      manager.disconnectSoketLocal();
      manager._isCallAPISever = true;
      manager._isConnectedSocketLocal = false;
      manager._baseUrlApi = manager.getUrlSever();
      manager.getStore().dispatch(changeStatusConnection([{ socket_server: true, socket_local: false }]));
      manager._isConnectedSocketSever = true;
      return;
    }
    const home = getCurrentHomeAccess(manager);
    if (home && manager._currentTokenLocal) manager.connectSocketLocal(home.ip, home.token);
  }

  return {
    processChangeTypeConnect,

    listenerChange(): void {
      const state = () => manager.getStore().getState();
      handleTokenChange(state());
      handleHomesChange(state());
      notifyHomeOffline(state());
      manager._language = state().config.language;
      handleConnectionTypeChange(state());
      handleSignInChange(state());
      handleAppStateChange(state());
      manager._canEdit = canEditSelector(state());
    },

    /**
     * Called when the phone goes online or offline. Changes only the store: the manager's own flag follows the socket.
     */
    onConnectedInternet(online: boolean): void {
      manager.getStore().dispatch(changeStatusConnection([{ socket_server: online }]));
    },
  };
};
