import { io, type Socket } from 'socket.io-client';
import { stripUnsafeKeys } from './stripUnsafeKeys';

export type { Socket };

const RECONNECT_DELAY_MS = 5000;

/** Opens a Socket.IO connection over WebSocket. It reconnects by itself until `disconnect` is called. */
export function openSocket(address: string, query: Record<string, string>): Socket {
  const socket = io(address, { query, transports: ['websocket'], forceNew: true });
  // `onAny` listeners run before all others, so the others receive messages without unsafe keys.
  socket.onAny((_event, message) => stripUnsafeKeys(message));
  const { disconnect } = socket;
  let shouldReconnect = true;
  socket.disconnect = () => {
    shouldReconnect = false;
    return disconnect.call(socket);
  };
  // The library doesn't reconnect after the server has closed or refused the connection.
  for (const event of ['disconnect', 'connect_error'])
    socket.on(event, () => {
      if (shouldReconnect && !socket.active)
        setTimeout(() => shouldReconnect && socket.connect(), RECONNECT_DELAY_MS);
    });
  return socket;
}

/**
 * Reconnects without a delay if the connection is lost, and returns whether it was lost. After the device has slept,
 * `connected` may still be true for a lost connection, so an overdue ping counts as a loss, too.
 */
export function reconnectIfLost(socket: Socket): boolean {
  const { connected, io } = socket;
  if (connected && !io.engine._hasPingExpired()) return false;
  io._close();
  socket.connect();
  return true;
}
