import type { Connection } from '@/connection';

/** Ends a run: the links, and the wait before the home's configuration is stored. */
export function closeConnection(connection: Connection): void {
  connection.disconnectSoket();
  connection.disconnectSoketLocal();
  // Last, since a lost link makes the app ask for what it missed.
  connection.leaveHome();
  clearTimeout(connection._localData.saving);
}
