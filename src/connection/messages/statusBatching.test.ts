/*
 * Checks which store actions result from status messages, and in which order. Each test starts
 * with a new app and fake timers, pushes messages through `onStatus`, and then calls
 * `flushActions`, which fires the timer that empties the queue. That function clears the recorded
 * actions first, so its result leaves out whatever was dispatched before the flush. Tests that
 * need earlier device states therefore report and flush once before the step that they check.
 */
import { type BareApp, createBareApp } from '@tests/peers/bareApp';
import type { States } from '@/store/types';

let app: BareApp;
beforeEach(() => {
  // Needed before any report, because `onStatus` schedules the batch with `setTimeout` and
  // `flushActions` can only run faked timers.
  jest.useFakeTimers();
  app = createBareApp();
});
afterEach(() => {
  jest.useRealTimers();
});

type Item = Record<string, unknown>;
const report = (type: string, ...data: unknown[]) =>
  app.connection.onStatus(app.message('status', [{ type, data }]));
/**
 * `more` is spread last, so it can replace the default status, as in `{ status: 0 }`.
 */
const device = (devid: string, on: boolean, more: Item = {}) => ({
  devid,
  status: 1,
  states: { OnOff: { on } },
  ...more,
});
/** Runs all timers and returns the resulting actions. */
function flushActions() {
  app.actions.length = 0;
  jest.runAllTimers();
  return app.actions.map(({ type, payload }) => [type, payload]);
}

test('a burst of messages becomes one action with the latest state of each device', () => {
  report('devices', device('a', false));
  expect(flushActions()).toHaveLength(1);

  report('devices', device('a', true));
  report('devices', device('b', true));
  report('devices', device('a', false));
  // Device a ends as it was stored, off, but is still part of the action: its "on" report was
  // queued in between, and the last report is compared with that one. It also keeps its place
  // before b.
  expect(flushActions()).toEqual([
    [
      'status-devices',
      [
        { ...device('a', false), isOffline: false },
        { ...device('b', true), isOffline: false },
      ],
    ],
  ]);
  expect(app.state().homeStatus.devices.a.states).toEqual({ OnOff: { on: false } });
});

test('device states in a response are stored at once, without waiting for the batch', () => {
  report('devices', device('a', true));
  // The last argument marks a response, which empties the whole queue at once, including the
  // waiting report about a. The timer that this report started then finds nothing to do.
  app.connection.onStatus(
    app.message('status', [{ type: 'devices', data: [device('b', true)] }]),
    true,
    false,
  );
  expect(Object.keys(app.state().homeStatus.devices)).toEqual(['a', 'b']);
  expect(flushActions()).toEqual([]);
});

test('repeated device states are dropped, except for door lock codes', () => {
  const lock = { devid: 'lock', status: 1, states: { PinCode: { userId: 1, pinCode: '1234' } } };
  report('devices', device('a', true), lock);
  flushActions();
  // Both records equal the stored ones. Only the lock comes through, because a reported `PinCode`
  // always counts as a change.
  report('devices', device('a', true), lock);
  expect(flushActions()).toEqual([['status-devices', [{ ...lock, isOffline: false }]]]);
});

test('a device is shown as offline even if its other states have not changed', () => {
  report('devices', device('a', true));
  flushActions();
  // The states are the same as before; only `isOffline` goes from false to true, which is enough
  // for an update.
  report('devices', device('a', true, { status: 0 }));
  flushActions();
  expect(app.state().homeStatus.devices.a.isOffline).toBe(true);
});

test('different kinds of messages become separate actions', () => {
  report('rules', { ruleid: '1', status: 1 });
  report('devices', device('a', true, { status: 'ERROR' }));
  report('devices_off', 'b');
  report('devices_wakeup', 'c');
  report('devices_join', { machc: 'A', duration: 60_000, bridgeKey: 'zwave' });
  report('msg', { type: 'error', content: 'Jammed' });
  // The failed device appears twice: in the device action with `isOffline` added, and here as it
  // was reported. The order of the actions below is that of `dispatchBatch`, not of arrival: the
  // rule was reported first but comes third.
  const notices = [device('a', true, { status: 'ERROR' }), { type: 'error', content: 'Jammed' }];
  expect(flushActions()).toEqual([
    ['status-devices', [device('a', true, { status: 'ERROR', isOffline: true })]],
    ['received-notify', notices],
    ['received-notify', [{ ruleid: '1', status: 1 }]],
    ['devices_join', [{ machc: 'A', duration: 60_000, bridgeKey: 'zwave' }]],
    ['devices_off', ['b']],
    ['devices_wakeup', ['c']],
  ]);
});

test('reloads the music list only when the playing hub has new music', () => {
  app.store.dispatch({ type: 'SPEAKER_CHANGE_TYPE_SOURCE_PLAY', payload: { source: 'HC', macHcPlay: 'A' } });
  // Hub A is the one playing, so only its message fetches the list. Neither message becomes a
  // notice.
  for (const machc of ['A', 'B']) report('msg', { type: 'notify', content: 'Data source change', machc });
  expect(flushActions()).toEqual([['SPEAKER_GET_LIST_MUSIC_FROM_HC', 'A']]);
});

test('ignores malformed messages and messages for another home', () => {
  const { connection, message } = app;
  const objects = [{ type: 'devices', data: [device('a', true)] }];
  connection.onStatus({ ...message('status', objects), homeid: '95' });
  connection.onStatus(message('status', objects), false);
  // Only objects of a status command are read from the queue, so this one has no effect.
  connection.onStatus(message('response', objects));
  for (const payload of [
    undefined,
    null,
    {},
    { cmd: 'status' },
    { cmd: 'status', objects: [null, {}, { type: 'devices' }] },
  ])
    connection.onStatus({ homeid: 95, payload: payload as never });
  expect(flushActions()).toEqual([]);

  // A null entry is skipped without losing the valid record beside it.
  report('devices', null, device('a', true));
  expect(flushActions()).toHaveLength(1);
});

test("an HC v1 hub's report about one trait keeps the device's other states", () => {
  app.connection._isHCv1 = true;
  const reportStates = (devid: string, states: States) => report('devices', { devid, status: 1, states });
  const statesOf = (devid: string) => app.state().homeStatus.devices[devid].states;
  const musicInfo = { Title: 'Song' };
  reportStates('lock', { LockUnlock: { lock: true }, PinCode: { userId: 1, pinCode: '1234' } });
  // Joins the same batch as the report above, so it is merged with the queued record rather than
  // with the store.
  reportStates('lock', { Battery: { battery: 80 } });
  reportStates('curtain', { Level: { level: 30 } });
  reportStates('player', {
    PlayController: { value: { status: 'play', musicInfo } },
    Speaker: { volume: 5 },
  });
  // Stores the first states, so that the partial reports below have something to be merged with.
  flushActions();
  reportStates('player', { Speaker: { mute: '1' } });
  reportStates('player', { PlayController: { controller: 'pause' } });
  reportStates('curtain', { OpenClose: { open: true } });
  flushActions();
  expect(statesOf('lock')).toEqual({ LockUnlock: { lock: true }, Battery: { battery: 80 } });
  expect(statesOf('curtain')).toEqual({ OpenClose: { open: true } });
  expect(statesOf('player')).toEqual({
    PlayController: { value: { status: 'pause', musicInfo } },
    Speaker: { volume: 5, mute: '1' },
  });
});
