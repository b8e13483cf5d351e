import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { FakeG1Hub } from '@tests/peers/fakeG1Hub';
import { createRefusal } from '@tests/peers/peer';
import { sampleDevice } from '@tests/peers/sampleHome';
import { type SignedInApp, startSignedInApp } from '@tests/peers/signedInApp';
import { pause, waitUntil } from '@tests/peers/waitUntil';
import { ConnectionManager } from '@/connection/ConnectionManager';
import { settings } from '@/platform/environment/settings';
import { API_TYPES } from '@/store/protocol/endpoints';
import type { States } from '@/store/types';
import { makeMqttLinks } from '../links/mqttLinks';

let cloud: FakeCloud;
let hub: FakeG1Hub;
let app: SignedInApp;

beforeEach(async () => {
  startFakeClock(20);
  Object.assign(settings, {
    hubBrokerPassword: 'brokers123',
    hubSetup: { username: 'hub', password: 'set-up' },
  });
  cloud = await FakeCloud.start();
  cloud.home.config.hcs[0].hc_version = 5;
  hub = await FakeG1Hub.start(cloud.home);
  const connection = new ConnectionManager();
  makeMqttLinks(connection);
  app = await startSignedInApp(cloud, { typeConnection: 'auto', connection });
  await cloud.goOffline();
});
afterEach(async () => {
  app?.close();
  stopFakeClock();
  await Promise.all([hub.stop(), cloud.stop()]);
});

const isLampOn = () => app.state().homeStatus.devices[sampleDevice.lamp].states?.OnOff.on;
const turn = (on: boolean) =>
  app.connection.controlDevices(sampleDevice.lamp, { command: 'OnOff', params: { on } });
const channels = () =>
  hub.messages.map(({ topic, message }) => {
    const [{ type }] = message.objects;
    return `${topic.split('/').at(-1)} ${message.cmd} ${type}`;
  });

test('requests device states and list versions after connecting', async () => {
  await waitUntil(() => hub.messages.length >= 3);
  expect(channels()).toEqual(['control get devices_status', 'config get versions', 'config post versions']);
  expect(Object.values(hub.messages[2].message.objects[0].data[0])).toEqual(Array(10).fill(0));
});

test.each([
  ['an object', (versions: object) => versions],
  ['an array, as in older caches', (versions: object) => [versions]],
])('fetches lists whose version differs on the hub (versions cached as %s)', async (_, form) => {
  const { _localData, _currentUserid, _curentHomeId } = app.connection;
  _localData.saveServerVersions(_currentUserid, _curentHomeId, form({ home_params: 3 }));
  const { versions } = cloud.home;
  cloud.home.isReporting = false;
  cloud.home.edit('floors', [{ floorid: '1', name: 'Cellar' }]);
  const objects = [{ type: 'versions', data: [{ ...versions, home_params: 4 }] }];
  hub.publishMessage('config', { cmd: 'response', objects });
  await waitUntil(() => app.state().homeConfig.floors[0].name === 'Cellar');
  const differing = { floors: versions.floors - 1, home_params: 3 };
  expect(hub.messages.at(-1)?.message.objects).toEqual([{ type: 'versions', data: [differing] }]);
});

test('without internet, a lamp can be controlled and follows its wall switch', async () => {
  expect(await turn(true)).toMatchObject({ success: true });
  expect(isLampOn()).toBe(true);
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: false } });
  await waitUntil(() => !isLampOn());
  await app.connection.addOrEditFloor([{ name: 'Attic' }]);
  await waitUntil(() => app.state().homeConfig.floors.some(({ name }) => name === 'Attic'));
  expect(channels().slice(3)).toEqual(['control set devices', 'config post floors']);
});

test('ignores its own messages, but not those of other phones', async () => {
  const floors = (name: string) => ({
    cmd: 'response',
    objects: [{ type: 'floors', data: [{ floorid: '1', name }] }],
  });
  const source = hub.messages[0].message.source;
  hub.publishMessage('config', Object.assign(floors('Mine'), { source }));
  hub.publishMessage('config', Object.assign(floors('Theirs'), { source: 'another phone' }));
  const nameOfFirst = () => app.state().homeConfig.floors[0].name;
  await waitUntil(() => nameOfFirst() !== 'Ground floor');
  expect(nameOfFirst()).toBe('Theirs');
});

test('a malformed field in one record does not affect the other records', async () => {
  const states = { OnOff: { toString: 1 } } as unknown as States;
  const objects = [{ type: 'devices', data: [{ devid: 'bad', status: 1, states }] }];
  for (let report = 0; report < 2; report++) hub.publishMessage('status', { cmd: 'status', objects });
  hub.publishMessage('config', {
    cmd: 'response',
    objects: [{ type: 'users', data: [{ userid: { toString: 1 } }] }],
  } as never);
  await waitUntil(() => app.state().homeStatus.devices.bad);
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  await waitUntil(isLampOn);
  await waitUntil(() => app.state().homeConfig.users.some(({ userid }) => typeof userid === 'object'));
  expect(app.state().homeConfig.users).toContainEqual({ userid: {} });
});

test('reconnects to a hub that was offline, with a new login', async () => {
  hub.logins.answer('/user/login', createRefusal(500), 1);
  await hub.goOffline();
  await waitUntil(() => !app.state().homeStatus.socket_local);
  expect(await turn(true)).toMatchObject({ success: false });
  await hub.goOnline();
  await waitUntil(() => app.state().homeStatus.socket_local);
  expect(await turn(true)).toMatchObject({ success: true });
});

test('does not connect to the hub if the user leaves the home during the login', async () => {
  const { connection } = app;
  const release = hub.logins.hold('/user/login');
  const asked = hub.logins.requests.length;
  connection.disconnectSoketLocal();
  connection.markHubDown();
  connection.connectSocketLocal('127.0.0.1', cloud.home.token_key);
  await waitUntil(() => hub.logins.requests.length > asked);
  connection.disconnectSoketLocal();
  const messageCount = hub.messages.length;
  release();
  await pause(200);
  expect(hub.messages).toHaveLength(messageCount);
});

test('a request that cannot be sent over MQTT fails while the cloud is offline', async () => {
  await expect(app.connection.GET(API_TYPES.GET_LIST_MUSIC_FROM_HC, { mac: 'm' })).rejects.toThrow();
  expect(await app.connection.POST(API_TYPES.GET_STATISTIC_DATA, {})).toMatchObject({ statusCode: 597 });
});
