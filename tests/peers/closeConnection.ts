import type { Connection } from '@/connection';

/** Ends a run of the app: closes its connections and cancels the delayed write of the home's configuration. */
export function closeConnection(connection: Connection): void {
  connection.disconnectSoket();
  connection.disconnectSoketLocal();
  // Comes last, because closing a connection makes the app request the changes that it misses. This cancels that.
  connection.leaveHome();
  clearTimeout(connection._localData.saveTimer);
}
