import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { NO_RESPONSE } from '@tests/peers/peer';
import { sampleDevice } from '@tests/peers/sampleHome';
import { type SignedInApp, startSignedInApp } from '@tests/peers/signedInApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { appStateChange } from '@/store/actions/appActions';
import { actionTypes } from '@/store/actionTypes';
import { API_TYPES } from '@/store/protocol/endpoints';

let cloud: FakeCloud;
let app: SignedInApp;

beforeEach(async () => {
  cloud = await FakeCloud.start();
  app = await startSignedInApp(cloud);
});
afterEach(async () => {
  stopFakeClock();
  app.close();
  await cloud.stop();
});

const isLampOn = () => app.state().homeStatus.devices[sampleDevice.lamp].states?.OnOff.on;
const floorNames = () => app.state().homeConfig.floors.map(({ name }) => name);

test('changes made while the cloud is unreachable appear after the reconnect', async () => {
  await cloud.goOffline();
  await waitUntil(() => app.state().homeStatus.socket_server === false);
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  cloud.home.edit('floors', [{ floorid: '1', name: 'Downstairs' }]);
  await cloud.goOnline();
  await waitUntil(() => app.state().homeStatus.socket_server);
  await waitUntil(() => isLampOn() && floorNames().includes('Downstairs'));

  cloud.home.change(sampleDevice.lamp, { OnOff: { on: false } });
  await waitUntil(() => !isLampOn());
});

test('an unreachable cloud is shown as offline even when the phone goes online again', async () => {
  const isUp = () => app.state().homeStatus.socket_server;
  await cloud.goOffline();
  await waitUntil(() => isUp() === false);
  app.connection.onConnectedInternet(true);
  await waitUntil(() => isUp() === false);
});

test('a request that was lost with the connection does not block later requests', async () => {
  const path = API_TYPES.GET_STATUS_DEVICES;
  cloud.answer(path, NO_RESPONSE, 1);
  const asked = cloud.sentTo(path).length;
  app.connection.catchUp();
  await waitUntil(() => cloud.sentTo(path).length > asked);
  const push = jest.spyOn(cloud, 'push').mockImplementation(() => {});
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  push.mockRestore();
  cloud.dropConnections();
  await waitUntil(isLampOn);
});

test('reconnects after a pause when the cloud has closed the connection', async () => {
  const isOnline = () => app.state().homeStatus.socket_server;
  startFakeClock();
  cloud.disconnectSockets();
  await waitUntil(() => !isOnline());
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  await jest.advanceTimersByTimeAsync(5000);
  await waitUntil(() => isOnline() && isLampOn());
});

test.each([
  ['has been closed', () => cloud.dropConnections()],
  ['has died unnoticed', () => jest.setSystemTime(Date.now() + 86_400_000)],
])('returning to the foreground updates the device states if the connection %s', async (_, sleep) => {
  // Stops the clock, so that no timer of the socket can reconnect it.
  startFakeClock(0);
  app.close();
  app = await startSignedInApp(cloud);
  const joined = () => cloud.events.filter(({ event }) => event === 'joinRoom').length;
  const before = joined();
  app.store.dispatch(appStateChange('APP_STATE_BACKGROUND'));
  const push = jest.spyOn(cloud, 'push').mockImplementation(() => {});
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  push.mockRestore();
  sleep();
  await cloud.settle();
  expect(isLampOn()).toBe(false);

  app.store.dispatch(appStateChange('APP_STATE_FOREGROUND'));
  await waitUntil(isLampOn);
  await waitUntil(() => joined() > before);
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: false } });
  await waitUntil(() => !isLampOn());
});

test('reconnects with a new token when the cloud has refused the expired one', async () => {
  cloud.revokeTokens();
  app.connection._currentTimeExpired = 1;
  const old = app.connection._currentTokenServer;
  cloud.dropConnections();
  await waitUntil(() => app.connection._currentTokenServer !== old);
  await waitUntil(() => cloud.events.filter(({ event }) => event === 'joinRoom').length > 1);
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  await waitUntil(isLampOn);
});

test('reconnects at once, then every five seconds, while the cloud keeps refusing the token', async () => {
  const open = jest.spyOn(app.connection, 'connectSocket');
  cloud.revokeTokens();
  cloud.dropConnections();
  await waitUntil(() => open.mock.calls.length === 1);
  startFakeClock();
  await cloud.settle();
  expect(open).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(5000);
  await waitUntil(() => open.mock.calls.length === 2);
});

test('reports an expired session even if the user does nothing', async () => {
  cloud.revokeTokens();
  cloud.dropConnections();
  await waitUntil(() => app.actions.some(({ type }) => type === actionTypes.TOKEN_EXPIRED));
});
