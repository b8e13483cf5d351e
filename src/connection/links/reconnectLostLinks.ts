import { reconnectIfLost } from '@/platform/network/socketIo';
import { currentHomeAccess } from '../home/currentHome';
import type { Manager } from '../manager.types';

/** Reconnects when the app returns to the foreground, because its connections may have died while the phone slept. */
export function reconnectLostLinks(manager: Manager): void {
  const { _socket, _socketLocal, _isConnectedSocketLocal } = manager;
  const home = currentHomeAccess(manager);
  // A lost hub may have a new address by now.
  if (_socketLocal && !_isConnectedSocketLocal) manager.connectSocketLocal(home?.ip, home?.token);
  else if (_socketLocal && 'connected' in _socketLocal) reconnectIfLost(_socketLocal);
  const isLost = !!_socket && reconnectIfLost(_socket);
  // Fetches at once, because a response arrives sooner than the socket reconnects. A hub connection that breaks does
  // this itself.
  if (isLost && !_isConnectedSocketLocal && home?.hasMasterHub) manager.catchUp();
}
