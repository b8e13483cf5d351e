/*
 * Connects the log to a real Socket.IO server on this machine and compares what arrives there. The
 * server adds each message to `received`, and `events` waits for a number of them and empties the
 * list, so each check sees only what came since the previous one. `remoteLog` is required only
 * after the server's address is in the environment.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { Server } from 'socket.io';
import type { AppAction } from '../../appAction';
import type { RemoteLog } from './remoteLog';

const http = createServer();
const server = new Server(http);
const received: unknown[] = [];
let log: RemoteLog;
let customLoger: Middleware;

beforeAll(async () => {
  server.on('connection', (socket) => {
    // Log events are stored bare and others under their name, so that `user_connect` can be told
    // apart.
    socket.onAny((name, data) => received.push(name === 'event_from_app' ? data : { [name]: data }));
  });
  // Port 0 lets the system pick a free port, which is read from `http.address()` afterwards.
  await new Promise<void>((resolve) => http.listen(0, '127.0.0.1', resolve));
  process.env.EXPO_PUBLIC_LOG_LOCAL_URL = `http://127.0.0.1:${(http.address() as AddressInfo).port}`;
  const remoteLog = require('./remoteLog');
  log = remoteLog.globalApp.customLog;
  customLoger = remoteLog.customLoger;
});
afterAll(() => server.close());

/**
 * Has no time limit of its own: if a message never arrives, Jest's timeout ends the test.
 */
const until = async (isDone: () => boolean) => {
  while (!isDone()) await new Promise((resolve) => setTimeout(resolve, 5));
};
const events = async (count: number) => {
  await until(() => received.length >= count);
  return received.splice(0);
};

test('streams actions and states to the remote log without secrets', async () => {
  const store = createStore(
    (
      state: Record<string, unknown> = { token: 'old-token', language: 'en' },
      { type, payload }: AppAction,
    ) => (type === 'SET_LANGUAGE' ? { ...state, language: payload } : state),
    applyMiddleware(customLoger),
  );
  // Must leave no trace on the server, because the log isn't connected yet.
  store.dispatch({ type: 'SET_LANGUAGE', payload: 'en' });
  const info = { home_id: 7, home_name: 'Home', localhost: true };
  log.connect(info);
  // A second call with the same address keeps the open socket and only reports "Socket app had
  // init".
  log.connect(info);
  store.dispatch({ type: 'SET_LANGUAGE', payload: 'vi' });
  store.dispatch({ type: 'REFRESH_TOKEN', payload: 'new-token' });

  // Two messages come from the first `connect`, one from the second, and one from each of the two
  // actions.
  const [first, user, again, language, token] = await events(5);
  expect(first).toBe('App connected');
  expect(user).toEqual({ user_connect: info });
  expect(again).toBe('Socket app had init');
  expect(language).toMatchObject({
    logBuffer: [{ prevState: { language: 'en' }, nextState: { language: 'vi' }, action: { payload: 'vi' } }],
  });
  expect(JSON.stringify([language, token])).not.toMatch(/old-token|new-token/);

  server.emit('event_from_web_to_app', { type: 'disconnect' });
  // The request to disconnect arrives asynchronously. Without waiting, the next action could still
  // be logged.
  await until(() => !log.enableLog);
  store.dispatch({ type: 'SET_LANGUAGE', payload: 'en' });
  log.connect(info);
  expect((await events(2))[0]).toBe('App connected');
  log.disconnect();
});
