import { reopenIfLost } from '@/platform/network/socketIo';
import { currentHomeAccess } from '../home/currentHome';
import type { Manager } from '../manager.types';

/** For a user who comes back to the app: its links may have died while the phone slept. */
export function wakeLinks(manager: Manager): void {
  const { _socket, _socketLocal, _isConnectedSocketLocal } = manager;
  const home = currentHomeAccess(manager);
  // A hub that was lost may have another address by now.
  if (_socketLocal && !_isConnectedSocketLocal) manager.connectSocketLocal(home?.ip, home?.token);
  else if (_socketLocal && 'connected' in _socketLocal) reopenIfLost(_socketLocal);
  const isLost = !!_socket && reopenIfLost(_socket);
  // An answer comes sooner than the link. Whoever loses a hub's link has asked already.
  if (isLost && !_isConnectedSocketLocal && home?.hasMasterHub) manager.catchUp();
}
