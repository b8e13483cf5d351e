import { openSocket, type Socket } from '@/platform/network/socketIo';
import { changeStatusConnection } from '@/store/actions/statusActions';
import type { Id } from '@/store/types';
import { currentHomeAccess } from '../home/currentHome';
import { isAboutNewerHub } from '../home/newerHubs';
import type { Manager } from '../manager.types';
import { CLOUD_EVENTS, handlePushedMessage } from '../messages/pushedMessages';
import { logLink } from '../requests/debugLog';

const WAIT_AFTER_REFUSAL_MS = 5000;

/** The socket over which the cloud pushes the events of the rooms that the app has joined. */
export const cloudSocket = (manager: Manager) => {
  let refusedToken: string | undefined;

  function markCloud(isUp: boolean): void {
    const { dispatch, getState } = manager.getStore();
    // Compares with the store, because the network watcher may have changed its flag meanwhile.
    if (getState().homeStatus.socket_server !== isUp)
      dispatch(changeStatusConnection([{ socket_server: isUp }]));
    manager._isConnectedSocketSever = isUp;
  }

  const hasNews = () => !!currentHomeAccess(manager)?.hasMasterHub;

  /**
   * Reconnects with a valid token. Waits first if the same token was refused before: it may be refused forever, for
   * instance on a phone whose clock is slow.
   */
  async function reopenWithValidToken(socket: Socket, refused: string): Promise<void> {
    const isFirst = refused !== refusedToken;
    if (!isFirst) await new Promise((resolve) => setTimeout(resolve, WAIT_AFTER_REFUSAL_MS));
    refusedToken = refused;
    const latest = manager._currentTokenServer;
    const valid = await manager.processTokenExpired(latest, latest === refused);
    if (!valid || manager._socket !== socket) return;
    // No news of the home arrives without the socket. The request also shows whether the session is over.
    if (isFirst && valid === refused && hasNews()) manager.catchUp(true);
    manager.disconnectSoket();
    manager.connectSocket(valid);
  }

  function emitToRooms(event: 'joinRoom' | 'leavingRoom', rooms: Id[]): void {
    for (const link of [manager._socket, manager._socketLocal])
      if (link && 'connected' in link && link.connected) link.emit(event, rooms);
  }

  return {
    connectSocket(token: string): void {
      if (manager._isBotSever) {
        manager.followDemoServer();
        return;
      }
      manager._countConnectSocketServer = 1;
      const socket = openSocket(`${manager._baseUrlSocket}:${manager._portSocket}`, { auth_token: token });
      manager._socket = socket;
      let hasBroken = false;

      socket.on('connected', () => {
        logLink(manager, 'SOCKET_SERVER::connected');
        markCloud(true);
        manager.joinRoom();
      });
      socket.on('joinRoom', (answer) => {
        // Not needed while a hub is connected. The exception is an HC v1 hub after an interruption, because it can't be
        // asked for its states.
        const isNeeded = !manager._isConnectedSocketLocal || (manager._isHCv1 && hasBroken);
        if (answer && isNeeded && hasNews()) manager.catchUp(hasBroken);
        hasBroken = false;
      });
      socket.on('disconnect', () => {
        hasBroken = true;
        const isEndedByCloud = !socket.active && manager._socket === socket;
        if (isEndedByCloud) markCloud(false);
      });
      socket.on('error', (error) => {
        logLink(manager, 'SOCKET_SERVER::error');
        if (error?.message === 'Token expired') void reopenWithValidToken(socket, token);
      });
      for (const event of ['timeout', 'connect_error'])
        socket.on(event, () => {
          logLink(manager, `SOCKET_SERVER::${event}`);
          hasBroken = true;
          markCloud(false);
        });
      for (const [event, handler] of Object.entries(CLOUD_EVENTS))
        socket.on(event, (message) => {
          const isNews = !manager._isConnectedSocketLocal || isAboutNewerHub(manager, message);
          handlePushedMessage(manager, handler, message, isNews);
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
