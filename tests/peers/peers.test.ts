import { openSocket, type Socket } from '@/platform/network/socketIo';
import { startFakeClock, stopFakeClock } from './clock';
import { FakeCloud } from './fakeCloud';
import { FakeHub } from './fakeHub';
import { sampleDevice } from './sampleHome';
import { until } from './until';

let cloud: FakeCloud;
let hub: FakeHub;
const open: Socket[] = [];

beforeAll(async () => {
  // Clients reconnect a second after they have lost the connection.
  startFakeClock(20);
  cloud = await FakeCloud.start();
  hub = await FakeHub.start(cloud.home);
});
afterAll(async () => {
  for (const socket of open) socket.disconnect();
  stopFakeClock();
  await Promise.all([cloud.stop(), hub.stop()]);
});

/** Joins the home's room after every connect. Returns the events that arrive. */
function follow(address: string, auth_token: string) {
  const socket = openSocket(address, { auth_token });
  open.push(socket);
  const seen: string[] = [];
  socket.on('connected', () => socket.emit('joinRoom', ['user_7', 95]));
  socket.onAny((event, message) => seen.push(`${event} ${message?.message ?? message?.payload?.cmd ?? ''}`));
  return seen;
}

test('cloud and hub report a change to the sockets in the room, also after a reconnect', async () => {
  const overCloud = follow(cloud.url, cloud.signIn(cloud.anna));
  const overHub = follow('ws://127.0.0.1:8009', cloud.home.token_key);
  for (const [peer, seen] of [
    [cloud, overCloud],
    [hub, overHub],
  ] as const) {
    await until(() => seen.includes('joinRoom '));
    peer.dropLinks();
    await until(() => seen.filter((event) => event === 'joinRoom ').length === 2);
  }
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  await until(() => overCloud.includes('status status') && overHub.includes('status status'));
});

test('a socket with an expired token gets an error and nothing else', async () => {
  const seen = follow(cloud.url, cloud.signIn(cloud.anna, -1));
  await until(() => seen.length);
  expect(seen).toEqual(['error Token expired']);
});
