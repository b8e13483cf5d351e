import type { Connection } from '@/connection';

/** Ends a run: the links, and the wait before the home's configuration is stored. */
export function closeConnection(connection: Connection): void {
  connection.leaveHome();
  connection.disconnectSoket();
  connection.disconnectSoketLocal();
  clearTimeout(connection._localData.saving);
}
