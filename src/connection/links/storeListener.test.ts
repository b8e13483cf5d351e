import { type BareApp, createBareApp } from '@tests/peers/bareApp';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { FakeHub } from '@tests/peers/fakeHub';
import { startSignedInApp } from '@tests/peers/signedInApp';
import { waitUntil } from '@tests/peers/waitUntil';
import * as authActions from '@/store/actions/authActions';
import { changeTypeConnection } from '@/store/actions/configActions';
import * as homeActions from '@/store/actions/homeActions';
import { API_TYPES } from '@/store/protocol/endpoints';

let app: BareApp;
beforeEach(() => {
  app = createBareApp();
});

test.each([
  ['an administrator may', 1, [{ userid: 7, user_type: 0 }], true],
  ['a supporter may', 0, [{ userid: '7', user_type: '2' }], true],
  ['a guest may not', 0, [{ userid: 7, user_type: 1 }], false],
  ['a user who is not in the member list may not', 0, [{ userid: 8, user_type: 2 }], false],
  ['a supporter whose member record has no id may not', 0, [{ user_type: 2 }], false],
])('%s edit the home', (_name, is_admin, users, mayEdit) => {
  const token = `e30.${btoa(JSON.stringify({ user_info: { id: 7 } }))}.signature`;
  app.connection._currentTokenServer = token;
  app.store.dispatch(authActions.refreshToken(token));
  app.store.dispatch(homeActions.selectHome({ id: 95, is_admin }));
  app.connection.onConfig(app.message('sync', [{ type: 'users', data: users }]));
  expect(app.connection._canEdit).toBe(mayEdit);
});

test('shows one notice when the home goes offline', () => {
  const { connection, store, actions } = app;
  const notices = () =>
    actions.filter(({ type }) => type === 'received-notify').map(({ payload }) => payload);
  const goOffline = () => {
    for (const is_connect of [1, 0])
      store.dispatch({ type: 'config-hcs', cmd: 'sync', payload: [{ mac: 'A', is_master: 1, is_connect }] });
    // Selecting the home changes `is_connect` in the store from false to 0. That must not cause a second notice.
    store.dispatch(homeActions.selectHome({ id: 95, is_connect: 0 }));
  };
  store.dispatch(authActions.loginSuccess({ data: { email: 'a@b.c', phonenumber: '', password: '' } }));
  connection._isConnectedSocketSever = true;
  goOffline();
  expect(notices()).toEqual([]);
  connection._isConnectedSocketSever = false;
  goOffline();
  expect(notices()).toEqual([[{ errorCode: 999, type: 'warning' }]]);
});

test('after sign-out no request carries a token of the old account', () => {
  const { connection, store } = app;
  const user = { email: 'a@b.c', phonenumber: '', password: '' };
  connection._isBotSever = true;
  jest.spyOn(connection, 'connectToDemoServer').mockImplementation(() => {});
  store.dispatch(authActions.loginSuccess({ token: 'a.b.c', data: user }));
  expect(connection._getToken(API_TYPES.REGISTER)).toBe('a.b.c');
  store.dispatch(authActions.logOut());
  expect(connection._getToken(API_TYPES.REGISTER)).toBeUndefined();
  expect(connection._curentHomeId).toBeUndefined();
});

test('the connection type "cloud" disconnects the hub, and "auto" reconnects it', async () => {
  const cloud = await FakeCloud.start();
  const hub = await FakeHub.start(cloud.home);
  const { connection, store, state, close } = await startSignedInApp(cloud, { typeConnection: 'auto' });
  const { GET_STATUS_DEVICES } = API_TYPES;
  expect(connection.getFullUrl(GET_STATUS_DEVICES)).toMatch(/^https:.*:89\//);
  expect(connection._getToken(GET_STATUS_DEVICES)).toBe(cloud.home.token_key);

  store.dispatch(changeTypeConnection('cloud'));
  expect(state().homeStatus).toMatchObject({ socket_server: true, socket_local: false });
  expect(connection.getFullUrl(GET_STATUS_DEVICES)).toBe(cloud.url + GET_STATUS_DEVICES);
  expect(connection._getToken(GET_STATUS_DEVICES)).toBe(state().config.token);

  store.dispatch(changeTypeConnection('auto'));
  await waitUntil(() => state().homeStatus.socket_local);
  close();
  await Promise.all([hub.stop(), cloud.stop()]);
});

test('the cloud is marked as offline only while the phone has no internet access', () => {
  const { connection, state } = app;
  connection.onConnectedInternet(false);
  expect([state().homeStatus.socket_server, connection._isConnectedSocketSever]).toEqual([false, true]);
  // The socket has survived the short interruption.
  connection.onConnectedInternet(true);
  expect(state().homeStatus.socket_server).toBe(true);
});
