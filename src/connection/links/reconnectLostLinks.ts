import { reconnectIfLost } from '@/platform/network/socketIo';
import { getCurrentHomeAccess } from '../home/currentHome';
import type { Manager } from '../manager.types';

/** Reconnects when the app returns to the foreground, because its connections may have died while the phone slept. */
export function reconnectLostLinks(manager: Manager): void {
  const { _socket, _socketLocal, _isConnectedSocketLocal } = manager;
  const home = getCurrentHomeAccess(manager);
  // Opens a new connection instead of reconnecting, because the hub's address may have changed.
  if (_socketLocal && !_isConnectedSocketLocal) manager.connectSocketLocal(home?.ip, home?.token);
  else if (_socketLocal && 'connected' in _socketLocal) reconnectIfLost(_socketLocal);
  const isLost = !!_socket && reconnectIfLost(_socket);
  // Fetches the missed changes at once, because a response arrives sooner than the socket reconnects. Not needed while
  // a hub is connected: if that connection turns out to be broken, `hubLink` fetches them.
  if (isLost && !_isConnectedSocketLocal && home?.hasMasterHub) manager.catchUp();
}
