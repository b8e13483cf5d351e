import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { ConnectionManager } from '@/connection/ConnectionManager';
import { configProject } from '@/platform/environment/brand';
import * as authActions from '@/store/actions/authActions';
import { changeTypeConnection } from '@/store/actions/configActions';
import * as homeActions from '@/store/actions/homeActions';
import type { AppAction } from '@/store/appAction';
import { type RootState, rootReducer } from '@/store/rootState';
import { type AppStore, publishStore } from '@/store/storeHandle';
import type { HomeRecord } from '@/store/types';
import { closeConnection } from './closeConnection';
import type { Account, FakeCloud } from './fakeCloud';
import { freezeStoreRecords } from './freezeStoreRecords';
import { waitUntil } from './waitUntil';

interface Options {
  /** Defaults to Anna. */
  account?: Account;
  /** With "auto", the app also connects to the home's hub. Defaults to "cloud". */
  typeConnection?: 'auto' | 'cloud';
  /** Defaults to a new connection manager. */
  connection?: ConnectionManager;
}

/** The app without its screens: a store and a connection manager, signed in to a fake cloud, with the home open. */
export interface SignedInApp {
  connection: ConnectionManager;
  store: AppStore;
  /** Every action so far, oldest first. */
  actions: AppAction[];
  state(): RootState;
  close(): void;
}

export async function startSignedInApp(cloud: FakeCloud, options: Options = {}): Promise<SignedInApp> {
  const { account = cloud.anna, typeConnection = 'cloud', connection = new ConnectionManager() } = options;
  Object.assign(configProject.sever.product, {
    URL_SEVER_API: cloud.url,
    URL_SEVER_SOCKET: 'ws://127.0.0.1',
    PORT_SEVER_SOCKET: String(cloud.port),
  });
  const actions: AppAction[] = [];
  const record: Middleware = () => (next) => (action) => {
    actions.push(action as AppAction);
    return next(action);
  };
  const store: AppStore = createStore(rootReducer, applyMiddleware(record));
  const { dispatch, getState: state } = store;
  publishStore(store);
  freezeStoreRecords(store);
  connection.init(store);

  const { email, password } = account;
  dispatch(changeTypeConnection(typeConnection));
  dispatch(
    authActions.loginSuccess({ token: cloud.signIn(account), data: { email, phonenumber: '', password } }),
  );
  const homes: HomeRecord[] = (await connection.getListHome()).data;
  dispatch(homeActions.getListHomeSuccess(homes));
  dispatch(homeActions.selectHome(homes[0]));
  void connection.restoreHome(cloud.home.id, homes);
  await waitUntil(() => state().homeConfig.devices.length && Object.keys(state().homeStatus.devices).length);
  if (typeConnection === 'auto') await waitUntil(() => connection._isConnectedSocketLocal);

  await cloud.settle();

  return { connection, store, actions, state, close: () => closeConnection(connection) };
}
