import { FakeCloud } from '@tests/peers/fakeCloud';
import { createRefusal } from '@tests/peers/peer';
import { type SignedInApp, startSignedInApp } from '@tests/peers/signedInApp';
import { waitUntil } from '@tests/peers/waitUntil';
import * as homeActions from '@/store/actions/homeActions';
import { API_TYPES } from '@/store/protocol/endpoints';
import { FIRMWARE_TYPE_HC } from '@/store/protocol/hcMessageKeys';
import { LocalData } from './LocalData';

const READ_CONFIG = API_TYPES.GET_CONFIG_BY_HOME;

let cloud: FakeCloud;
let app: SignedInApp;

beforeEach(async () => {
  cloud = await FakeCloud.start();
  app = await startSignedInApp(cloud);
});
afterEach(async () => {
  app.close();
  await cloud.stop();
});

const floorNames = () => app.state().homeConfig.floors.map(({ name }) => name);
/** Returns the types of lists that each request asks for, such as `['rooms', 'hcs']`. Skips requests for one list. */
const fetched = () =>
  cloud
    .sentTo(READ_CONFIG)
    .map(({ payload }) => payload.objects.map(({ type }: { type: string }) => type))
    .filter(({ length }) => length > 1);

function openAgain(): void {
  const [home] = app.state().listHome;
  app.store.dispatch(homeActions.selectHome(home));
  app.connection.restoreHome(home.id ?? 0, app.state().listHome);
}

test('a home that was opened before shows its cached configuration while offline', async () => {
  await new Promise((resolve) => setTimeout(resolve, 1100));
  await cloud.goOffline();
  app.connection._localData = new LocalData();
  openAgain();
  expect(floorNames()).toEqual([]);
  await waitUntil(() => app.state().homeConfig.devices.length);
  expect(floorNames()).toEqual(['Ground floor', 'Upstairs']);
  expect(app.state().homeConfig.users).toEqual(cloud.home.config.users);
});

test.each([
  ['used if the home opens at once', 0, false],
  ['requested again if the home opens 4 seconds later', 4000, true],
])('prefetched device states of the last home are %s', async (_, later, isAskedAgain) => {
  const asked = () => cloud.sentTo(API_TYPES.GET_STATUS_DEVICES).length;
  const askedBefore = asked();
  app.connection.preloadLastHome();
  await waitUntil(() => asked() > askedBefore);
  const answerLater = cloud.hold(API_TYPES.GET_STATUS_DEVICES);
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + later);
  openAgain();
  expect(app.state().homeStatus.devices).toEqual({});
  await cloud.settle();
  clock.mockRestore();
  const areThere = () => Object.keys(app.state().homeStatus.devices).length > 0;
  expect(areThere()).toBe(!isAskedAgain);
  answerLater();
  await waitUntil(areThere);
});

test('losing access to the prefetched home does not close the home that is open', async () => {
  const { connection, store } = app;
  connection.leaveHome();
  connection._curentHomeId = undefined;
  const refuse = cloud.hold(API_TYPES.GET_STATUS_DEVICES, createRefusal(402));
  const forget = jest.spyOn(connection._localData, 'deleteHomeStore');
  connection.preloadLastHome();
  await cloud.settle();
  const other = { id: 96, name: 'Other home', hcs: [], is_admin: 0 };
  store.dispatch(homeActions.selectHome(other));
  connection.restoreHome(96, [other]);
  refuse();
  await waitUntil(() => forget.mock.calls.length);
  expect(forget).toHaveBeenCalledWith(7, 95);
  expect(app.actions.map(({ type }) => type)).not.toContain('user-change-permission');
});

test('a failed fetch of changed lists is repeated at the next version check', async () => {
  cloud.home.isReporting = false;
  cloud.home.edit('floors', [{ floorid: '1', name: 'Downstairs' }]);
  cloud.answer(READ_CONFIG, ({ body }) => {
    const [{ type }] = body.payload.objects;
    return type === 'versions' ? (cloud.home.respond(READ_CONFIG, body) as object) : createRefusal(500);
  });
  await app.connection.checkVersion();
  expect(floorNames()).toContain('Ground floor');

  cloud.answer(READ_CONFIG, ({ body }) => cloud.home.respond(READ_CONFIG, body) as object);
  await app.connection.checkVersion();
  expect(floorNames()).toContain('Downstairs');

  const asked = fetched().length;
  await app.connection.checkVersion();
  expect(fetched()).toHaveLength(asked);
});

test('reloadHome fetches a list even if its version has not changed', async () => {
  const { connection } = app;
  cloud.home.config.floors[0].name = 'Cellar';
  await connection.checkVersion();
  expect(floorNames()).not.toContain('Cellar');
  await cloud.goOffline();
  expect(await connection.reloadHome()).toMatchObject({ success: false });
  const kept = await connection._localData.restoreHomes(7, 95);
  expect(kept.floors?.data).toHaveLength(2);
  await cloud.goOnline();
  expect(await connection.reloadHome()).toMatchObject({ success: true });
  expect(floorNames()).toContain('Cellar');
});

test('reloadHome replaces lists that a running check has fetched before a reset', async () => {
  const { home } = cloud;
  home.isReporting = false;
  home.edit('floors', [{ floorid: '1', name: 'Cellar' }]);
  let release: (() => void) | undefined;
  cloud.answer(READ_CONFIG, async ({ body }) => {
    const oldAnswer = JSON.stringify(home.respond(READ_CONFIG, body));
    if (!release && body.payload.objects.length > 1)
      await new Promise<void>((resolve) => {
        release = resolve;
      });
    return oldAnswer;
  });
  void app.connection.checkVersion();
  const finishCheck = await waitUntil(() => release);
  home.config.floors = [{ floorid: '1', name: 'New floor' }];
  home.versions.floors = 1;
  const reloaded = app.connection.reloadHome();
  finishCheck();
  await reloaded;
  expect(floorNames()).toEqual(['New floor']);
});

test('a home without a hub opens without fetching its configuration', async () => {
  const empty = { id: 96, name: 'Empty home', hcs: [], is_admin: 0 };
  const { connection, store } = app;
  store.dispatch(homeActions.getListHomeSuccess([...app.state().listHome, empty]));
  store.dispatch(homeActions.selectHome(empty));
  const asked = cloud.sentTo(READ_CONFIG).length;
  connection.restoreHome(96, app.state().listHome);
  await waitUntil(() => String(cloud.events.at(-1)?.data).endsWith('96'));
  expect(cloud.events.slice(-2)).toEqual([
    { event: 'leavingRoom', data: [95] },
    { event: 'joinRoom', data: ['user_7', 96] },
  ]);
  connection.onConfig({
    homeid: 95,
    payload: { cmd: 'sync', objects: [{ type: 'floors', data: [{ floorid: 1 }] }] },
  });
  expect(floorNames()).toEqual([]);
  await cloud.settle();
  expect(cloud.sentTo(READ_CONFIG)).toHaveLength(asked);
});

test.each([
  [1, 26, 'HC v1'],
  [1, '25', 'V2'],
  ['1', 30, 'V2'],
  [undefined, 30, 'V2'],
  [FIRMWARE_TYPE_HC.tesso, 30, 'V2'],
  [FIRMWARE_TYPE_HC.hc_g1, undefined, 'G1'],
  [Number(FIRMWARE_TYPE_HC.hc_g1_6), undefined, 'G1'],
])(
  'a master hub of version %j with application %j has the type %s',
  (hc_version, application_version_number, generation) => {
    const software = { application_version_number };
    const hub = { mac: 'A', is_master: 1 as const, hc_version, system_info: { software } };
    app.connection.restoreHome(97, [{ id: 97, hcs: [hub] }]);
    const { _isHCv1, _isHCG1 } = app.connection;
    expect([_isHCv1, _isHCG1]).toEqual([generation === 'HC v1', generation === 'G1']);
  },
);
