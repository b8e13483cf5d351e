/*
 * Feeds configuration messages to `onConfig` and compares three results: the lists in the store,
 * the actions recorded by the app, and the lists cached by `_localData`. Most tests first push a
 * member record and lists through `push`, then a second message that changes rights or records.
 * The order matters, because rights come from the member record that is already stored. Changes to
 * remotes are applied asynchronously, so those tests wait for the store instead of reading it at
 * once.
 */
import { type BareApp, createBareApp } from '@tests/peers/bareApp';
import { waitUntil } from '@tests/peers/waitUntil';
import isEqual from 'fast-deep-equal';
import { loginSuccess } from '@/store/actions/authActions';
import { selectHome } from '@/store/actions/homeActions';
import { statusDevicesAct } from '@/store/actions/statusActions';

let app: BareApp;
beforeEach(async () => {
  app = createBareApp();
  await app.connection._localData.restoreHomes(7, 95);
});
// The cached lists are deleted too, so that no test starts with the lists of the one before.
afterEach(() => {
  app.connection._localData.deleteHomeStore(7, 95);
  app.close();
});

/**
 * A plain member with the rights to device "a" and remote 1, so the filter drops device "b".
 */
const member = { userid: 7, user_type: 0, admin: 0, devices: ['a'], remotes: [1] };
const devices = [{ devid: 'a' }, { devid: 'b' }];
const push = (cmd: string, ...objects: { type: string; data: unknown }[]) =>
  app.connection.onConfig(app.message(cmd, objects));
const types = () => app.actions.map(({ type }) => type);

// The member record comes last in the message, yet the lists are filtered, because `onConfig`
// handles members first. The remote with id "1" is dropped, because the set of allowed ids holds
// the number 1.
test('the cache keeps all devices, even those that the user may not see', async () => {
  push(
    'sync',
    { type: 'devices', data: devices },
    { type: 'remotes', data: [{ remoteid: 1 }, { remoteid: '1' }] },
    { type: 'users', data: [member] },
  );
  expect(app.state().homeConfig).toMatchObject({ devices: [{ devid: 'a' }], remotes: [{ remoteid: 1 }] });
  expect((await app.connection._localData.restoreHomes(7, 95)).devices?.data).toEqual(devices);

  // A deletion carries bare ids, so the filter compares the items themselves: "a" passes and "b"
  // is dropped.
  push('delete', { type: 'devices', data: ['a', 'b'] });
  expect(app.actions.at(-1)?.payload).toEqual(['a']);
});

// The number in each row tells how many of the two records stay visible.
test.each([
  ['a plain member sees only the permitted ones', member, 1],
  ['an administrator sees all', { ...member, admin: 1 }, 2],
  ['a supporter sees all', { ...member, user_type: 2 }, 2],
])('when devices and remotes arrive before the members, %s', (_name, own, count) => {
  const remotes = [{ remoteid: 1 }, { remoteid: 2 }];
  const token = `.${btoa(JSON.stringify({ user_info: { id: 7 } }))}.`;
  app.store.dispatch(loginSuccess({ token, data: { email: '', phonenumber: '', password: '' } }));
  app.store.dispatch(selectHome({ id: 95, name: 'Home', is_admin: own.admin }));
  // No member is stored yet, so both lists enter the store whole. Only the next message makes
  // `hideForbidden` shorten them.
  push('sync', { type: 'devices', data: devices }, { type: 'remotes', data: remotes });
  push('sync', { type: 'users', data: [own] });
  expect(app.state().homeConfig).toMatchObject({
    devices: devices.slice(0, count),
    remotes: remotes.slice(0, count),
  });
});

test('a plain member sees all cameras, even those whose devices are forbidden', () => {
  const cameras = devices.map((device, camid) => ({ camid, device }));
  push('sync', { type: 'users', data: [member] }, { type: 'devices', data: devices });
  push('sync', { type: 'cameras', data: cameras });
  expect(app.state().homeConfig).toMatchObject({ devices: [{ devid: 'a' }], cameras });
});

test('device states that arrive before the list of devices are kept', () => {
  app.store.dispatch(statusDevicesAct([{ devid: 'a', states: { OnOff: { on: true } } }]));
  push('sync', { type: 'users', data: [member] }, { type: 'devices', data: devices });
  expect(app.state().homeStatus.devices.a.states).toEqual({ OnOff: { on: true } });
});

// Rights are compared only if the message contains `user_type`, `admin` or `devices`. Without that
// condition, the message with only a name would look like a loss of rights. A missing `enable`
// counts as unchanged, while 0 counts as removed.
test.each([
  ['restarts when the type of the member changes', { ...member, user_type: 2 }, true],
  ['restarts when the permitted devices change', { ...member, devices: ['a', 'b'] }, true],
  ['restarts when the member is removed', { ...member, enable: 0 }, true],
  [
    'does not restart when a message omits some fields',
    { userid: 7, user_type: 0, admin: 0, devices: ['a'] },
    false,
  ],
  [
    'does not restart when a message has the same values as strings',
    { ...member, userid: '7', user_type: '0' },
    false,
  ],
  ['does not restart when only the name changes', { userid: 7, name: 'Anna' }, false],
])('the app %s', async (_name, reported, hasChanged) => {
  push('sync', { type: 'users', data: [member] }, { type: 'devices', data: devices });
  // Forgets the actions of the setup, so that the checks below see only what the second message
  // causes.
  app.actions.length = 0;
  // The rooms stand first, but the members are handled first. After a change of rights, the rooms
  // are therefore never dispatched.
  push('response', { type: 'rooms', data: [] }, { type: 'users', data: [reported] });
  expect(types()).toEqual(hasChanged ? ['user-change-permission'] : ['config-users', 'config-rooms']);
  if (!hasChanged) return;

  expect(await app.connection._localData.restoreHomes(7, 95)).toEqual({});
  // Once `_reloading` is set, further messages neither reach the store nor refill the deleted
  // cache.
  push('sync', { type: 'floors', data: [] });
  expect(types()).toEqual(['user-change-permission']);
});

test('a change of the permitted remotes applies at once, without a restart', async () => {
  const remotes = [{ remoteid: 1 }, { remoteid: 2 }];
  push('sync', { type: 'users', data: [member] }, { type: 'remotes', data: remotes });
  expect(app.state().homeConfig.remotes).toEqual([{ remoteid: 1 }]);
  // The store holds only remote 1, so remote 2 must come from the cache, which keeps the
  // unfiltered list.
  push('response', { type: 'users', data: [{ ...member, remotes: [2] }] });
  await waitUntil(() => isEqual(app.state().homeConfig.remotes, [{ remoteid: 2 }]));
  expect(types()).not.toContain('user-change-permission');
});

test('a revoked remote disappears even if the app has never received the whole list of remotes', async () => {
  push('sync', { type: 'users', data: [member] });
  // A "response" reports single records, so no whole list gets cached. `updateVisibleRemotes` then
  // filters the remotes in the store.
  push('response', { type: 'remotes', data: [{ remoteid: 1 }] });
  expect(app.state().homeConfig.remotes).toEqual([{ remoteid: 1 }]);
  push('response', { type: 'users', data: [{ ...member, remotes: [] }] });
  await waitUntil(() => app.state().homeConfig.remotes.length === 0);
});

test('ignores malformed messages and messages for another home', () => {
  const { connection, message } = app;
  const objects = [{ type: 'floors', data: [{ floorid: 1 }] }];
  connection.onConfig({ ...message('sync', objects), homeid: '95' });
  connection.onConfig(message('sync', objects), false);
  for (const payload of [
    undefined,
    null,
    {},
    { cmd: 'sync', objects: 'none' },
    { cmd: 'sync', objects: [null] },
  ])
    connection.onConfig({ homeid: 95, payload: payload as never });
  expect(app.actions).toEqual([]);
});

// `onConfig` answers a waiting request before its second check of the home, but nothing for home
// 96 may go on to the store.
test('demo mode ignores configuration messages for another home', () => {
  const { connection, message } = app;
  connection._isBotSever = true;
  connection.onConfig({ ...message('sync', [{ type: 'floors', data: [{ floorid: 1 }] }]), homeid: 96 });
  expect(app.actions).toEqual([]);
});
