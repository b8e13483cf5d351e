import type { Connection } from '@/connection';

/** Ends a run of the app: closes its connections and cancels the delayed write of the home's configuration. */
export function closeConnection(connection: Connection): void {
  connection.disconnectSoket();
  connection.disconnectSoketLocal();
  // Stops the retries of failed requests for the home's data. Otherwise they go on after the test.
  connection.leaveHome();
  clearTimeout(connection._localData.saveTimer);
}
