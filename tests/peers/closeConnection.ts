import type { Connection } from '@/connection';

/** Ends a run of the app: closes its connections and cancels the delayed write of the home's configuration. */
export function closeConnection(connection: Connection): void {
  connection.disconnectSoket();
  connection.disconnectSoketLocal();
  // Last, because a lost connection makes the app request the changes that it has missed.
  connection.leaveHome();
  clearTimeout(connection._localData.saving);
}
