import { ConnectionManager } from './ConnectionManager';
import { makeMqttLinks } from './links/mqttLinks';
import type { ManagerState } from './manager.types';
import type { Operations } from './operations';

/** What others may read of the manager's state. They change it through the manager's methods alone. */
type Told =
  | '_curentHomeId'
  | '_currentUserid'
  | '_canEdit'
  | '_isHCv1'
  | '_isConnectedSocketSever'
  | '_handlerLearnIR'
  | '_localData';

export type Connection = Operations &
  Omit<ConnectionManager, keyof ManagerState> &
  Readonly<Pick<ManagerState, Told>>;

/** The one manager of the run. Its methods may be called once the app has given it the store. */
const manager = new ConnectionManager();
makeMqttLinks(manager);
export const connection: Connection = manager;
