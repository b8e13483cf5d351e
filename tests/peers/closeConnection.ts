import type { ConnectionManager } from '@/connection/ConnectionManager';

/** Ends a run: the links, and the wait before the home's configuration is stored. */
export function closeConnection(connection: ConnectionManager): void {
  connection.leaveHome();
  connection.disconnectSoket();
  connection.disconnectSoketLocal();
  clearTimeout(connection._localData.saving);
}
