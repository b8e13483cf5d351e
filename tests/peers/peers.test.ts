/*
 * Checks the fake cloud and hub through the app's own socket client. Both peers serve the same
 * home, so one change to it has to reach sockets on either. `recordEvents` logs what a socket
 * receives as short strings, and the tests wait for these instead of for fixed times.
 */
import { openSocket, type Socket } from '@/platform/network/socketIo';
import { startFakeClock, stopFakeClock } from './clock';
import { FakeCloud } from './fakeCloud';
import { FakeHub } from './fakeHub';
import { sampleDevice } from './sampleHome';
import { waitUntil } from './waitUntil';

let cloud: FakeCloud;
let hub: FakeHub;
const openSockets: Socket[] = [];

beforeAll(async () => {
  // Time passes 20 times as fast, because clients wait a second before they reconnect.
  startFakeClock(20);
  cloud = await FakeCloud.start();
  hub = await FakeHub.start(cloud.home);
});
afterAll(async () => {
  for (const socket of openSockets) socket.disconnect();
  stopFakeClock();
  await Promise.all([cloud.stop(), hub.stop()]);
});

/** Opens a socket that joins the home after every connect. Returns the events that it receives. */
function recordEvents(address: string, auth_token: string) {
  const socket = openSocket(address, { auth_token });
  openSockets.push(socket);
  const events: string[] = [];
  // Peers greet each accepted connection with `connected`, so the socket joins its rooms again
  // after a reconnect, too.
  socket.on('connected', () => socket.emit('joinRoom', ['user_7', 95]));
  // Texts come from an error's message or a status's `cmd`. The reply to `joinRoom` is just
  // `true`, which leaves `joinRoom ` with a trailing space.
  socket.onAny((event, message) =>
    events.push(`${event} ${message?.message ?? message?.payload?.cmd ?? ''}`),
  );
  return events;
}

test('the fake cloud and hub report changes to the sockets that have joined the home', async () => {
  const cloudEvents = recordEvents(cloud.url, cloud.signIn(cloud.anna));
  const hubEvents = recordEvents('ws://127.0.0.1:8009', cloud.home.token_key);
  for (const [peer, events] of [
    [cloud, cloudEvents],
    [hub, hubEvents],
  ] as const) {
    await waitUntil(() => events.includes('joinRoom '));
    peer.dropConnections();
    // The second reply proves that the client has reconnected and rejoined. Changing the lamp
    // earlier could miss a socket that is outside the room.
    await waitUntil(() => events.filter((event) => event === 'joinRoom ').length === 2);
  }
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  await waitUntil(() => cloudEvents.includes('status status') && hubEvents.includes('status status'));
});

test('a socket with an expired token gets an error and nothing else', async () => {
  const events = recordEvents(cloud.url, cloud.signIn(cloud.anna, -1));
  await waitUntil(() => events.length);
  // Comparing the whole list also shows that no `connected` came before the error.
  expect(events).toEqual(['error Token expired']);
});
