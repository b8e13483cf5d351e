import { io, type Socket } from 'socket.io-client';

export type { Socket };

/** Opens a Socket.IO link over WebSocket that reconnects by itself until it is disconnected. */
export function openSocket(address: string, query: Record<string, string>): Socket {
  return io(address, { query, transports: ['websocket'], forceNew: true });
}
