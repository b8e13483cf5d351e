import { io, type Socket } from 'socket.io-client';
import { withoutTraps } from './withoutTraps';

export type { Socket };

const PAUSE_AFTER_END_MS = 5000;

/** Opens a Socket.IO link over WebSocket that reconnects by itself until it is disconnected. */
export function openSocket(address: string, query: Record<string, string>): Socket {
  const socket = io(address, { query, transports: ['websocket'], forceNew: true });
  // Goes before all other listeners.
  socket.onAny((_event, message) => withoutTraps(message));
  const { disconnect } = socket;
  let isWanted = true;
  socket.disconnect = () => {
    isWanted = false;
    return disconnect.call(socket);
  };
  // The library takes it for the last word when the peer ends or refuses the link.
  for (const event of ['disconnect', 'connect_error'])
    socket.on(event, () => {
      if (isWanted && !socket.active) setTimeout(() => isWanted && socket.connect(), PAUSE_AFTER_END_MS);
    });
  return socket;
}

/**
 * Opens a lost link without a pause; yields whether it was lost. One that was slept through may not have noticed it yet:
 * its timers have slept as well.
 */
export function reopenIfLost(socket: Socket): boolean {
  const { connected, io } = socket;
  if (connected && !io.engine._hasPingExpired()) return false;
  io._close();
  socket.connect();
  return true;
}
