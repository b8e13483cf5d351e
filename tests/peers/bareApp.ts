import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { ConnectionManager } from '@/connection/ConnectionManager';
import { changeTypeConnection } from '@/store/actions/configActions';
import type { AppAction } from '@/store/appAction';
import { rootReducer } from '@/store/rootState';
import type { AppStore } from '@/store/storeHandle';
import type { HcObject } from '@/store/types';
import { closeConnection } from './closeConnection';

// Jest's `structuredClone` creates objects of another realm, which never equal the app's own.
global.structuredClone = (value) => JSON.parse(JSON.stringify(value));

/**
 * Creates a store and a connection manager without a cloud or a hub. The current home has the id 95. Tests simulate
 * messages from a cloud or a hub by calling the connection manager's methods.
 */
export function createBareApp() {
  const actions: AppAction[] = [];
  const record: Middleware = () => (next) => (action) => {
    if (!String((action as AppAction).type).startsWith('CHANGE_LOG')) actions.push(action as AppAction);
    return next(action);
  };
  const store: AppStore = createStore(rootReducer, applyMiddleware(record));
  const connection = new ConnectionManager();
  connection.init(store);
  store.dispatch(changeTypeConnection('cloud'));
  connection._curentHomeId = 95;
  connection._currentUserid = 7;
  actions.length = 0;
  return {
    connection,
    store,
    /** All actions since the start except debug log entries, oldest first. */
    actions,
    state: store.getState,
    close: () => closeConnection(connection),
    /** Builds a message from a hub of the current home. */
    message: (cmd: string, objects: HcObject[], reqid?: string) => ({
      homeid: 95,
      payload: { cmd, objects, reqid },
    }),
  };
}

export type BareApp = ReturnType<typeof createBareApp>;
