import { openSocket, type Socket } from '@/platform/network/socketIo';
import { changeStatusConnection } from '@/store/actions/statusActions';
import type { Id } from '@/store/types';
import { getCurrentHomeAccess } from '../home/currentHome';
import { isAboutNewerHub } from '../home/newerHubs';
import type { Manager } from '../manager.types';
import { CLOUD_EVENTS, handlePushedMessage } from '../messages/pushedMessages';
import { logConnectionEvent } from '../requests/debugLog';

const WAIT_AFTER_REFUSAL_MS = 5000;

/** The socket over which the cloud pushes the events of two socket rooms: the user's and the current home's. */
export const cloudSocket = (manager: Manager) => {
  let lastRefusedToken: string | undefined;

  function setCloudConnected(isUp: boolean): void {
    const { dispatch, getState } = manager.getStore();
    // Compares with the store and not with the manager's flag, because the network watcher changes only the store.
    if (getState().homeStatus.socket_server !== isUp)
      dispatch(changeStatusConnection([{ socket_server: isUp }]));
    manager._isConnectedSocketSever = isUp;
  }

  const hasHub = () => !!getCurrentHomeAccess(manager)?.hasMasterHub;

  /**
   * Reconnects with a valid token. Waits first if the cloud has already refused the same token. Otherwise a phone whose
   * clock is slow would reconnect without a pause, because it doesn't notice that its token has expired.
   */
  async function reopenWithValidToken(socket: Socket, refusedToken: string): Promise<void> {
    const isFirstRefusal = refusedToken !== lastRefusedToken;
    if (!isFirstRefusal) await new Promise((resolve) => setTimeout(resolve, WAIT_AFTER_REFUSAL_MS));
    lastRefusedToken = refusedToken;
    const latestToken = manager._currentTokenServer;
    const validToken = await manager.processTokenExpired(latestToken, latestToken === refusedToken);
    if (!validToken || manager._socket !== socket) return;
    // Fetches the home's changes, because the cloud can't push them without the socket. The response also shows whether
    // the session has ended.
    if (isFirstRefusal && validToken === refusedToken && hasHub()) manager.catchUp(true);
    manager.disconnectSoket();
    manager.connectSocket(validToken);
  }

  function emitToRooms(event: 'joinRoom' | 'leavingRoom', rooms: Id[]): void {
    for (const link of [manager._socket, manager._socketLocal])
      if (link && 'connected' in link && link.connected) link.emit(event, rooms);
  }

  return {
    connectSocket(token: string): void {
      if (manager._isBotSever) {
        manager.connectToDemoServer();
        return;
      }
      manager._countConnectSocketServer = 1;
      const socket = openSocket(`${manager._baseUrlSocket}:${manager._portSocket}`, { auth_token: token });
      manager._socket = socket;
      let wasInterrupted = false;

      socket.on('connected', () => {
        logConnectionEvent(manager, 'SOCKET_SERVER::connected');
        setCloudConnected(true);
        manager.joinRoom();
      });
      socket.on('joinRoom', (response) => {
        // Nothing has to be fetched while a hub is connected. The exception is an HC v1 hub after an interruption,
        // because the states in its home can be fetched only from the cloud.
        const isNeeded = !manager._isConnectedSocketLocal || (manager._isHCv1 && wasInterrupted);
        if (response && isNeeded && hasHub()) manager.catchUp(wasInterrupted);
        wasInterrupted = false;
      });
      socket.on('disconnect', () => {
        wasInterrupted = true;
        const isClosedByCloud = !socket.active && manager._socket === socket;
        if (isClosedByCloud) setCloudConnected(false);
      });
      socket.on('error', (error) => {
        logConnectionEvent(manager, 'SOCKET_SERVER::error');
        if (error?.message === 'Token expired') void reopenWithValidToken(socket, token);
      });
      for (const event of ['timeout', 'connect_error'])
        socket.on(event, () => {
          logConnectionEvent(manager, `SOCKET_SERVER::${event}`);
          wasInterrupted = true;
          setCloudConnected(false);
        });
      for (const [event, handler] of Object.entries(CLOUD_EVENTS))
        socket.on(event, (message) => {
          const isActiveConnection = !manager._isConnectedSocketLocal || isAboutNewerHub(manager, message);
          handlePushedMessage(manager, handler, message, isActiveConnection);
        });
    },

    disconnectSoket(): void {
      const socket = manager._socket;
      manager._socket = undefined;
      socket?.disconnect();
    },

    joinRoom: () => emitToRooms('joinRoom', manager._groupJoinCurrent),
    leaveRoom: (homeid: Id) => emitToRooms('leavingRoom', [homeid]),
  };
};
