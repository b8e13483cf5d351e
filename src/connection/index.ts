import { ConnectionManager } from './ConnectionManager';
import { makeMqttLinks } from './links/mqttLinks';
import type { ManagerState } from './manager.types';
import type { Operations } from './operations';

/** Fields of the manager that other modules may read but not assign. */
type PublicState =
  | '_curentHomeId'
  | '_currentUserid'
  | '_canEdit'
  | '_isHCv1'
  | '_isConnectedSocketSever'
  | '_handlerLearnIR'
  | '_localData';

export type Connection = Operations &
  Omit<ConnectionManager, keyof ManagerState> &
  Readonly<Pick<ManagerState, PublicState>>;

/** The app's only instance. Its methods need the store, so `init` has to run first. */
const manager = new ConnectionManager();
makeMqttLinks(manager);
export const connection: Connection = manager;
