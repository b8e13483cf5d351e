/*
 * Sends messages to the manager's handlers, directly or through `handlePushedMessage`, and checks
 * their two outputs: actions in the store and events on `eventBus`. One listener for each app
 * event writes to the shared `events` array for the whole run. The array is emptied before each
 * test, and the listeners are removed at the end.
 */
import { type BareApp, createBareApp } from '@tests/peers/bareApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { selectHome } from '@/store/actions/homeActions';
import { APP_EVENT, type AppEvent, eventBus } from '@/store/appEvents';
import type { TessoStatusMessage } from '@/store/slices/tesso';
import { CLOUD_EVENTS, handlePushedMessage } from './pushedMessages';

let app: BareApp;
const events: unknown[] = [];
const listeners = (Object.keys(APP_EVENT) as AppEvent[]).map((name) =>
  eventBus.addListener(name, (data) => events.push([name, data])),
);
beforeEach(() => {
  app = createBareApp();
  // Empties the array in place, because the listeners hold on to this same array.
  events.length = 0;
});
afterEach(() => app.close());
afterAll(() => {
  for (const listener of listeners) eventBus.removeListener(listener);
});

test('several hub states in one message are combined into one action', () => {
  const hubs = [
    { mac: 'A', is_connect: 1 },
    { mac: 'B', is_connect: 0 },
  ];
  // The two "connect" objects are separated by a "homes" object, yet their hubs must end up in a
  // single "status-home" action.
  const objects = [
    { type: 'connect', data: [hubs[0]] },
    { type: 'homes', data: { name: 'Villa' } },
    { type: 'connect', data: [hubs[1]] },
  ];
  app.connection.onSystem({ ...app.message('status', objects), homeid: 96 });
  expect(app.actions).toEqual([
    { type: 'status-home', payload: { id: 96, hcs: hubs } },
    { type: 'change-info-home', payload: { id: 96, name: 'Villa' } },
  ]);
});

test('the states are requested again when the hub is back online', () => {
  // The mock only counts the calls, so no real requests for states are sent.
  const catchUp = jest.spyOn(app.connection, 'catchUp').mockImplementation();
  app.store.dispatch(selectHome({ id: 95, is_connect: 1, hcs: [{ mac: 'A', is_master: 1 }] }));
  const report = (is_connect: 0 | 1) =>
    app.connection.onSystem(app.message('status', [{ type: 'connect', data: [{ mac: 'A', is_connect }] }]));
  // The hub is already online, so this report changes nothing. Only the step from 0 back to 1 may
  // call `catchUp`.
  report(1);
  report(0);
  expect(catchUp).not.toHaveBeenCalled();
  report(1);
  expect(catchUp).toHaveBeenCalledTimes(1);
});

// A message without a payload has no matching app event, but it is still stored.
test.each([
  [{ cmd: 'changeVolume', volume: 20 }, ['onTessoChangeVolume']],
  [{ cmd: 'removeTesso' }, ['onDeleteTessoDone']],
  [undefined, []],
])("a voice speaker's message is stored, and emitted if it has an app event: %j", (payload, expected) => {
  const message = { tesso_id: 3, payload } as TessoStatusMessage;
  app.connection.onTessoStatus(message);
  expect(events).toEqual(expected.map((name) => [name, message]));
  expect(app.actions).toEqual([{ type: 'TESSO_CHANGE_STATUS', payload: message }]);
});

test('firmware notices are stored only for the home that is open', () => {
  const progress = { type: 'processing', machc: 'A', backup_state: 1 };
  handlePushedMessage(app.connection, 'onBackup', progress as never, false);
  expect(events).toEqual([['onBackupData', progress]]);
  for (const homeid of [95, 96]) app.connection.onOta({ homeid, type: 'complete', machc: 'A', state: 2 });
  // Three messages were sent, but only the one for home 95 may be stored. The backup notice came
  // with `passed` set to false, so it was only emitted as an event.
  expect(app.actions).toHaveLength(1);
});

test.each(['onReplace', 'onRestore'] as const)(
  'all lists of the home are fetched again after a successful "%s" event',
  async (handler) => {
    const markOutdated = jest.spyOn(app.connection._localData, 'markOutdated').mockResolvedValue();
    // Only "complete" with `success` 1 counts. A notice of progress or a failed end must leave the
    // lists alone.
    for (const [type, success] of [
      ['processing', undefined],
      ['complete', 0],
      ['complete', 1],
    ])
      handlePushedMessage(app.connection, handler, { type, success } as never, true);
    await waitUntil(() => markOutdated.mock.calls.length);
    expect(markOutdated).toHaveBeenCalledTimes(1);
    expect(app.actions).toEqual([{ type: 'REFRESH_LIST_HOME', payload: undefined }]);
  },
);

test('malformed messages never throw', () => {
  const payloads = [
    undefined,
    null,
    'text',
    {},
    { cmd: 'status', objects: {} },
    { cmd: 'status', objects: [null, { type: 'connect', data: [null] }] },
  ];
  const messages = [
    undefined,
    null,
    'text',
    7,
    ...payloads.map((payload) => ({ homeid: 95, tesso_id: 1, payload })),
  ];
  // There is no `expect` here: an exception from any handler fails the test. Each handler receives
  // ten messages, four that aren't objects and six with a broken or empty payload.
  for (const handler of Object.values(CLOUD_EVENTS))
    for (const message of messages) handlePushedMessage(app.connection, handler, message as never, true);
});

test('secrets of a message stay out of the debug log', () => {
  // Turns on the debug log, which must contain the message for this test to prove anything.
  app.store.dispatch({ type: 'CHANGE_MODE_LOG', payload: true });
  const users = [{ userid: 7, name: 'Anna', pin: 'secret' }];
  app.connection.onConfig(app.message('sync', [{ type: 'users', data: users }]));
  const lines = JSON.stringify(app.state().showLog.logData);
  // Finding the name shows that the message was logged, so the missing pin can't be explained by
  // an empty log.
  expect(lines).toContain('Anna');
  expect(lines).not.toContain('secret');
});
