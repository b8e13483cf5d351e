/*
 * Runs the connection manager's operations against fake peers and checks their effect from both
 * ends: the requests and home configuration that the cloud ends up with, and the state and actions
 * of the app's store. Before a test, a fake clock, a fake cloud and a signed-in app are started,
 * and they are taken down afterwards. Time has to be moved by hand, so a test usually waits for a
 * request or a state first and then advances the clock. Setting `cloud.home.isReporting` to false
 * holds back the home's reports, which separates what a response does from what a report does.
 */
import { readdirSync } from 'node:fs';
import { passTimeUntil, startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { FakeHub } from '@tests/peers/fakeHub';
import { FakeSetup } from '@tests/peers/fakeSetup';
import { createRefusal } from '@tests/peers/peer';
import { HUB_MAC, sampleDevice } from '@tests/peers/sampleHome';
import { type SignedInApp, startSignedInApp } from '@tests/peers/signedInApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { settings } from '@/platform/environment/settings';
import { normaliseAutomation } from '@/store/automations/ruleForm';
import { getLatestRecord } from '@/store/edits/sentChanges';
import { API_TYPES } from '@/store/protocol/endpoints';
import type { RuleRecord } from '@/store/types';
import { commonStrings } from '@/strings';
import type { ConnectionManager } from '../ConnectionManager';

const { lamp, socket, dimmer } = sampleDevice;
const turnOn = { command: 'OnOff', params: { on: true } };

/**
 * Assigned anew before each test. A test that signs in again replaces `app` but not `connection`,
 * which then still belongs to the closed app, so such a test has to use `app.connection`.
 */
let cloud: FakeCloud;
let app: SignedInApp;
let connection: ConnectionManager;

beforeEach(async () => {
  // The clock is faked before the cloud and the app start, so that timers they set while starting
  // can already be driven by the tests.
  startFakeClock();
  cloud = await FakeCloud.start();
  app = await startSignedInApp(cloud);
  connection = app.connection;
});
afterEach(async () => {
  app.close();
  stopFakeClock();
  await cloud.stop();
});

// `operations` spreads the objects of all factories into one, so a second method of the same name
// would silently replace the first. The factory is taken as the first exported value of a file, so
// a new operations file must not export another value before it. The pattern matches anywhere in a
// file name: a file with "test" or "index" in its name would be skipped.
test('no two operations have the same name', () => {
  const files = readdirSync(__dirname).filter((file) => !/index|test|tokenRequests/.test(file));
  const names = files.flatMap((file) => {
    const [operationsOf] = Object.values(require(`./${file}`)) as ((manager: ConnectionManager) => object)[];
    return Object.keys(operationsOf(connection));
  });
  // Shows that the files were really loaded. With an empty list, the check for duplicates would
  // pass without having compared anything.
  expect(names).toContain('controlDevices');
  // Keeps a name that has occurred at an earlier place. In a, b, a the last one is at place 2 but
  // `indexOf` gives 0, so it is listed.
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

const banners = () => app.actions.filter(({ type }) => type === 'received-notify');

describe('control', () => {
  test('controlDevices turns a lamp on at once, but resolves only after two seconds', async () => {
    let result: unknown;
    void connection.controlDevices(lamp, turnOn).then((answer) => {
      result = answer;
    });
    await waitUntil(() => app.state().homeStatus.devices[lamp].states?.OnOff.on);
    // Lets the HTTP response arrive before time is moved, so that only the minimum duration can
    // still hold the promise back. The two steps of 1000 ms then add up to `CONTROL_MIN_MS`: at
    // 1000 the result is still open, at 2000 it is there.
    await cloud.settle();
    await jest.advanceTimersByTimeAsync(1000);
    expect(result).toBeUndefined();
    await jest.advanceTimersByTimeAsync(1000);
    expect(result).toMatchObject({ success: true, statusCode: 200 });
  });

  test('a lamp shows its new state after two seconds if the network blocks the socket', async () => {
    connection.disconnectSoket();
    void connection.controlDevices(lamp, turnOn);
    await waitUntil(() => cloud.sentTo(API_TYPES.PUSH_CONFTROL).length);
    await cloud.settle();
    // With no socket connected, `controlDevices` requests the states itself, but only after its
    // minimum duration of 2000 ms. The lamp's new state comes from that response, not from a
    // report.
    await jest.advanceTimersByTimeAsync(2000);
    await waitUntil(() => app.state().homeStatus.devices[lamp].states?.OnOff.on);
  });

  test('a curtain shows where it has stopped even if the network blocks the socket', async () => {
    const { curtain } = sampleDevice;
    const getLevel = () => app.state().homeStatus.devices[curtain].states?.Level.level;
    connection.disconnectSoket();
    void connection.controlDevices(curtain, { command: 'Level', params: { level: 45 } });
    await passTimeUntil(() => getLevel() === 45);
    // The first request for states, two seconds after the command, has found level 45. This later
    // movement can't be reported without a socket, so only the second request, `MOVE_MS` (15
    // seconds) after the first, can bring level 0 into the store.
    cloud.home.change(curtain, { Level: { level: 0 } });
    await passTimeUntil(() => getLevel() === 0);
  });

  test("a refused command shows the server's error message", async () => {
    cloud.answer(API_TYPES.PUSH_CONFTROL, createRefusal(601, 'Low battery'));
    const result = connection.controlDevices([lamp, socket], turnOn);
    await waitUntil(() => banners().length);
    // A refusal doesn't shorten the command: `Promise.all` still waits for the two-second timer,
    // so the result can't be awaited before the clock has moved. The banner appears earlier, as
    // soon as the response is in.
    await jest.advanceTimersByTimeAsync(2000);
    expect(await result).toMatchObject({ success: false, statusCode: 601 });
    expect(banners()[0].payload).toEqual([{ content: 'Low battery', type: 'error' }]);
    // After a failure, `controlDevices` dispatches a refresh for each device of the command, which
    // gives the lamp and the socket a version so that their cards stop waiting. The dimmer wasn't
    // part of the command and keeps none.
    const { devices } = app.state().homeStatus;
    expect([devices[lamp].version, devices[socket].version, devices[dimmer].version]).toEqual([
      0,
      0,
      undefined,
    ]);
  });

  test('a command that cannot be sent shows an error', async () => {
    await cloud.goOffline();
    void connection.controlDevices(lamp, turnOn);
    await waitUntil(() => banners().length);
    expect(banners()[0].payload).toMatchObject([{ content: commonStrings.statusCodes[998] }]);
  });

  test("activeRules resolves with the hub's report, and shows no error if there is none", async () => {
    const done = await connection.activeRules(['1']);
    expect(done.data.objects).toEqual([{ type: 'rules', data: [{ ruleid: '1', status: 1 }] }]);

    cloud.home.isReporting = false;
    const silent = connection.activeRules(['1']);
    // The first `activeRules` call has already sent one command, so the second one is under way
    // when the count is 2. Only then may the clock jump, because the wait for the hub's message
    // must have begun.
    await waitUntil(() => cloud.sentTo(API_TYPES.PUSH_CONFTROL).length === 2);
    await cloud.settle();
    await jest.advanceTimersByTimeAsync(30_000);
    expect(await silent).toMatchObject({ success: false, statusCode: 597 });
    // The one payload left is the report of the first, successful run. The second run ended with
    // status 597 and added no banner.
    expect(banners().flatMap(({ payload }) => payload)).toEqual([{ ruleid: '1', status: 1 }]);
  });
});

test('states fetched before a lamp was switched do not overwrite its new state', async () => {
  const path = API_TYPES.GET_STATUS_DEVICES;
  const isOn = (devid: string) => app.state().homeStatus.devices[devid].states?.OnOff.on;
  // While reports are off, the socket's change stays unknown to the app. Only the held response
  // can reveal it, which later proves that this response was used.
  cloud.home.isReporting = false;
  cloud.home.change(socket, { OnOff: { on: !isOn(socket) } });
  const before = isOn(socket);
  const all = { homeid: 95, payload: { cmd: 'get', objects: [{ type: 'devices', data: [] }] } };
  // The response is computed here, before the lamp is switched, and then held back. When released
  // it is out of date for the lamp but still news for the socket, so `filterResponse` has to
  // decide for each device and not for the response as a whole.
  const release = cloud.hold(path, cloud.home.respond(path, all));
  // The app may have requested states while it started, so the wait below compares with this count
  // instead of expecting a first request.
  const asked = cloud.sentTo(path).length;
  const read = connection.getStatusDevices();
  await waitUntil(() => cloud.sentTo(path).length > asked);
  cloud.home.isReporting = true;
  cloud.home.change(lamp, { OnOff: { on: true } });
  await waitUntil(() => isOn(lamp));
  release();
  await read;
  // Without this check, the test would also pass if the whole response were thrown away.
  await waitUntil(() => isOn(socket) !== before);
  expect(isOn(lamp)).toBe(true);
});

describe('configuration', () => {
  const floorNames = () => app.state().homeConfig.floors.map(({ name }) => name);

  test('floors can be added, renamed without losing other fields, and deleted', async () => {
    // One call mixes both kinds of record: the one without `floorid` is added, the one with it
    // changes only `name`. That floor 1 still has `order: 1` afterwards shows that fields left out
    // of a record are kept.
    await connection.addOrEditFloor([{ name: 'Attic' }, { floorid: '1', name: 'Downstairs' }]);
    await waitUntil(() => floorNames().includes('Attic'));
    expect(app.state().homeConfig.floors[0]).toEqual({ floorid: '1', name: 'Downstairs', order: 1 });
    await connection.deleteFloors(['2']);
    await waitUntil(() => floorNames().length === 2);
    expect(floorNames()).toEqual(['Downstairs', 'Attic']);
  });

  test("a member's new permissions apply at once, unless the cloud refuses them", async () => {
    cloud.home.isReporting = false;
    const userid = 8;
    const rights = () => getLatestRecord(app.state(), 'users', userid)?.devices;
    const before = rights();
    await connection.shareUser([{ userid, devices: [lamp, socket, dimmer] }]);
    // No report has come, so this value comes from the tracked change that the cloud has accepted.
    // The refused change below is discarded by `push`, and the rights fall back to this accepted
    // one, not to those in `homeConfig`, which stay as they were.
    expect(rights()).toEqual([lamp, socket, dimmer]);
    cloud.answer(API_TYPES.PUSH_CONFIG, createRefusal(500));
    await connection.shareUser([{ userid, devices: [] }]);
    expect(rights()).toEqual([lamp, socket, dimmer]);
    expect(app.state().homeConfig.users.find((user) => user.userid === userid)?.devices).toEqual(before);
  });

  describe('after changes by other users', () => {
    const rule = () => app.state().homeConfig.rules[1];

    test('saving a rule changes only the fields that the user has edited', async () => {
      const opened = rule();
      const output = { devid: dimmer, delay: 0, execution: turnOn };
      const others = { enable: 0, out: { ...opened.out, devices: [...(opened.out?.devices ?? []), output] } };
      cloud.home.edit('rules', [{ ruleid: opened.ruleid, ...others }]);
      // The other user's change must be in the store before the save, while `opened` still holds
      // the rule as it was. Otherwise there would be nothing for the save to overwrite.
      await waitUntil(() => Number(rule().enable) === 0);
      cloud.home.isReporting = false;
      // The second edit is built from the same `opened`, so it carries the old name again. That
      // name equals the one in `opened` and so doesn't count as edited, and "Night" survives
      // although no report of the first save has arrived.
      for (const edit of [{ name: 'Night' }, { iconkey: '3' }])
        await connection.addOrEditRule([{ ...opened, ...edit }], opened);
      expect(cloud.home.config.rules[1]).toEqual({ ...opened, ...others, name: 'Night', iconkey: '3' });
    });

    test('saving a rule keeps unknown fields of its conditions and actions', async () => {
      const input = { devid: lamp, cond: 0, states: { OnOff: { on: true } } };
      const output = { devid: dimmer, delay: 0, execution: turnOn };
      const unknown = {
        in: { devices: [{ ...input, sequence: 2 }] },
        out: { devices: [{ ...output, fade: 3 }] },
      };
      const onHub = () => cloud.home.config.rules[1];
      cloud.home.edit('rules', [{ ruleid: rule().ruleid, ...unknown }]);
      await waitUntil(() => rule().out?.devices?.[0].devid === dimmer);

      const opened = rule();
      const notify = { notify_disabled: 1 as const };
      await connection.addOrEditRule([{ ...opened, out: { ...opened.out, notify } }], opened);
      expect(onHub()).toMatchObject({ in: unknown.in, out: { ...unknown.out, notify } });

      // Here the record has the shape that `normaliseAutomation` gives it, and the same function
      // is passed as `toEditedForm`. The saved rule then has no `sequence` and `fade`, whereas
      // `notify`, which was saved after `opened` was read, stays.
      await connection.addOrEditRule([normaliseAutomation(opened)], opened, normaliseAutomation);
      expect([onHub().in, onHub().out]).toEqual([{ devices: [input] }, { devices: [output], notify }]);
    });

    test('adding a room to a scene keeps a room that another user has just added', async () => {
      const [opened] = app.state().homeConfig.rules;
      cloud.home.edit('rules', [{ ruleid: opened.ruleid, rooms: ['1', '2'] }]);
      await waitUntil(() => app.state().homeConfig.rules[0] !== opened);
      // Room 2 is missing from the user's list, but it wasn't in `opened` either, so it counts as
      // another user's addition and not as a removal. The result has the user's rooms first and
      // the added one after them: 1, 3, 2.
      await connection.addOrEditRule([{ ruleid: opened.ruleid, rooms: ['1', '3'] }], [opened]);
      expect(cloud.home.config.rules[0].rooms).toEqual(['1', '3', '2']);
    });

    // The saves are wrapped in functions because this table is built before `beforeEach` has
    // assigned `connection`. The cases cover a record that is itself gone and references to a room
    // or floor that is gone; id 9 doesn't exist in the home.
    test.each([
      ['floor', () => connection.addOrEditFloor([{ floorid: '9', name: 'Attic' }])],
      ['room', () => connection.updateInfoDevices([{ devid: lamp, roomid: '9' }])],
      ['room', () => connection.addOrEditRule([{ ruleid: '1', rooms: ['1', '9'] }])],
      ['floor', () => connection.addOrEditRoom([{ name: 'Loft', floorid: '9' }])],
      [
        'scene',
        () =>
          connection.addOrEditRule(
            [{ ruleid: '9', rooms: ['1'] }],
            [{ ruleid: '9', name: 'Night', type: 1 }],
          ),
      ],
    ])('saving shows an error and sends nothing if the %s has been deleted', async (kind, save) => {
      expect(await save()).toMatchObject({ success: false, isGone: true });
      expect(banners().flatMap(({ payload }) => payload)).toEqual([
        { content: `This ${kind} is no longer in the home`, type: 'error' },
      ]);
      expect(cloud.sentTo(API_TYPES.PUSH_CONFIG)).toEqual([]);
    });
  });

  test.each(['anna', 'ben'] as const)(
    'saving a record keeps its references to deleted or hidden devices (user %s)',
    async (name) => {
      const old = { devid: 'deleted', delay: 0, execution: turnOn };
      const outputs = [...(cloud.home.config.rules[0].out?.devices ?? []), old];
      const sensors = [sampleDevice.smokeSensor, 'deleted'].map((devid) => ({ devid, cond: 0, states: {} }));
      const alarm = {
        ruleid: 'alarm',
        type: 2,
        security: true,
        in: { devices: sensors },
        out: { notify: {} },
      };
      cloud.home.edit('rules', [{ ruleid: '1', rooms: ['1', 'deleted'], out: { devices: outputs } }, alarm]);
      // Signs in again only after the hub's rules were edited, so the app starts with the dangling
      // references in place. `afterEach` closes the new app.
      app.close();
      app = await startSignedInApp(cloud, { account: cloud[name] });
      const { addOrEditRule, addOrEditRemote } = app.connection;
      const onHub = (ruleid: string) => cloud.home.config.rules.find((rule) => rule.ruleid === ruleid);
      const [scene] = app.state().homeConfig.rules;

      await addOrEditRule([{ ...scene, shortcut: '1' }], scene);
      expect(onHub('1')).toMatchObject({ shortcut: '1', rooms: ['1', 'deleted'], out: { devices: outputs } });

      const stored = app.state().homeConfig.rules.at(-1) as RuleRecord;
      await addOrEditRule([{ ...stored, out: { notify: { notify_disabled: 1 } } }], stored);
      expect(onHub('alarm')).toMatchObject({
        in: { devices: sensors },
        out: { notify: { notify_disabled: 1 } },
      });

      // Without its `ruleid` the copy is a new rule. There is no stored record whose references
      // must be kept, so the deleted room is left out, in contrast to the edit of the same scene
      // above.
      const { ruleid: _, ...copy } = scene;
      await addOrEditRule([copy]);
      expect(cloud.home.config.rules.at(-1)).toMatchObject({ name: scene.name, rooms: ['1'] });
      await addOrEditRemote([{ devid: sampleDevice.blaster, type: 'IR', name: 'Fan', roomid: 'deleted' }]);
      expect(cloud.home.config.remotes.at(-1)).toEqual({
        remoteid: expect.any(String),
        devid: sampleDevice.blaster,
        type: 'IR',
        name: 'Fan',
      });
    },
  );

  test('saving a scene leaves out a room that another user has deleted', async () => {
    const [scene] = app.state().homeConfig.rules;
    const { ruleid: _, ...copy } = { ...scene, rooms: ['3'] };
    cloud.home.remove('rooms', ['3']);
    await waitUntil(() => app.state().homeConfig.rooms.length === 3);
    const { addOrEditRule } = connection;
    await addOrEditRule([{ ...scene, name: 'Sleep well', rooms: ['1', '3'] }], scene);
    await addOrEditRule([copy], copy);
    const { ruleid } = await waitUntil(() => app.state().homeConfig.rules.at(3));
    // Both the record and `copy` still name room 3, so the user hasn't edited the rooms. The
    // deleted room must nevertheless not come back with the new name, and `rooms` stays empty.
    await addOrEditRule([{ ...copy, ruleid, name: 'Nap' }], copy);
    expect(cloud.home.config.rules).toMatchObject([
      { name: 'Sleep well', rooms: ['1'] },
      {},
      {},
      { name: 'Nap', rooms: [] },
    ]);
  });

  test('a device cannot be put back into a deleted room', async () => {
    cloud.home.remove('rooms', ['1']);
    await waitUntil(() => app.state().homeConfig.rooms.length === 3);
    expect(await connection.updateInfoDevices([{ devid: lamp, roomid: '1' }])).toMatchObject({
      isGone: true,
    });
  });

  test('deleteDevices sends only the ids of the devices', async () => {
    await connection.deleteDevices(app.state().homeConfig.devices.slice(0, 1));
    expect(cloud.sentTo(API_TYPES.PUSH_CONFIG)[0].payload).toMatchObject({
      cmd: 'delete',
      objects: [{ type: 'devices', data: [lamp] }],
    });
  });

  test('fetching some rooms keeps the others, and fetching all rooms replaces the list', async () => {
    // Set directly, without a report, so the app learns of it only by fetching. A fetch with ids
    // is stored as a "response" and leaves the other rooms, so there are still 4; a fetch without
    // ids is stored as a "sync" and leaves just this one.
    cloud.home.config.rooms = [{ roomid: '2', name: 'Pantry' }];
    await connection.getRooms(['2']);
    expect(app.state().homeConfig.rooms).toHaveLength(4);
    await connection.getRooms();
    expect(app.state().homeConfig.rooms).toEqual([{ roomid: '2', name: 'Pantry' }]);
  });

  test('getCSAKey resolves to the key that the hub reports', async () => {
    const key = connection.getCSAKey(HUB_MAC);
    // The HTTP response doesn't contain the key. It comes in a separate status message, which is
    // pushed only after the command has reached the cloud.
    await waitUntil(() => cloud.sentTo(API_TYPES.PUSH_CONFIG).length);
    const report = { brigde_key: 'zwave', status: 1, value: { dskKey: '-11111' } };
    cloud.home.push('status', { cmd: 'status', objects: [{ type: 'learn_mode', data: [report] }] });
    expect(await key).toEqual({ success: true, data: report });

    cloud.answer(API_TYPES.PUSH_CONFIG, createRefusal(500));
    expect(await connection.getCSAKey(HUB_MAC)).toEqual({ success: false });
  });
});

test('a lamp can be switched through the hub while the cloud is offline', async () => {
  app.close();
  // The hub shares the cloud's home and runs before the app signs in, so that the app can connect
  // to both. The member's change still goes to the cloud, because `pushUsers` uses a complete URL;
  // the lamp's command has only the hub left.
  const hub = await FakeHub.start(cloud.home);
  app = await startSignedInApp(cloud, { typeConnection: 'auto' });
  await app.connection.shareUser([{ userid: 8, user_type: 2 }]);
  expect(cloud.sentTo(API_TYPES.PUSH_CONFIG)).toHaveLength(1);

  await cloud.goOffline();
  void app.connection.controlDevices(lamp, turnOn);
  await waitUntil(() => app.state().homeStatus.devices[lamp].states?.OnOff.on);
  app.close();
  await hub.stop();
});

test('setting up a hub or speaker uses the login for that kind of device', async () => {
  settings.hubSetup = { username: 'hub', password: 'hub-secret' };
  settings.speakerSetup = { username: 'speaker', password: 'speaker-secret' };

  const hub = await FakeSetup.start('hub');
  const { data } = await connection.loginLocal();
  const configured = await connection.config3G('apn', '', 'user', 'pass', '*99#', '+07:00', 1, data.token);
  await hub.stop();
  expect(configured.success).toBe(true);
  // `config3G` takes its values by position, so this comparison catches swapped arguments. The
  // token is not part of the body.
  expect(hub.requests.map(({ body }) => body)).toEqual([
    settings.hubSetup,
    {
      apn: 'apn',
      pin: '',
      user: 'user',
      pass: 'pass',
      dial_number: '*99#',
      timezone: '+07:00',
      timestamp: 1,
    },
  ]);

  const tesso = await FakeSetup.start('speaker');
  const login = await connection.tessoLogin();
  expect(await connection.tessoSetWifi({ ssid: 'Home' }, login.data.access_token)).toMatchObject({
    success: true,
  });
  await tesso.stop();
  expect(tesso.requests[0].body).toEqual(settings.speakerSetup);
  expect(tesso.requests[1].method).toBe('PUT');
});

/**
 * Spread into the argument of `backupData` to show that it picks its fields by name. TypeScript
 * doesn't report surplus properties that come from a spread.
 */
const extra = { note: 'not sent' };
// Tests only operations that do more than pass on their arguments.
test.each<[string, (connection: ConnectionManager) => Promise<unknown>, string, object]>([
  [
    'forgotPassword by phone',
    (c) => c.forgotPassword({ phonenumber: '+1' }),
    '/customer/forgot-pass-by-phone',
    { phonenumber: '+1' },
  ],
  [
    'forgotPassword by email',
    (c) => c.forgotPassword({ email: 'a@b.c' }),
    '/customer/forgot-pass-by-email',
    { email: 'a@b.c' },
  ],
  [
    'forgotPasswordConfirm',
    (c) => c.forgotPasswordConfirm({ phonenumber: '+1' }),
    '/customer/forgot-pass-confirm-by-phone',
    { phonenumber: '+1' },
  ],
  [
    'changePinCode',
    (c) => c.changePinCode('1', '2'),
    '/customer/update-pin-code',
    { is_new: 0, new_pin_code: '2', old_pin_code: '1' },
  ],
  ['deleteHome', (c) => c.deleteHome(95), '/home/delete-home', { home_id: 95 }],
  [
    'tessoLinkButtonWithScene',
    (c) => c.tessoLinkButtonWithScene({ home_id: 1, btn_id: 2 }),
    '/tesso/link-button-with-scene',
    { home_id: 95, btn_id: 2 },
  ],
  [
    'getStatisticData',
    (c) => c.getStatisticData({ home_id: 1, devid: lamp }),
    '/home-status/get-statistic-data',
    { home_id: 95, devid: lamp },
  ],
  [
    'backupData',
    (c) => c.backupData({ home_id: 95, name: 'May', description: {}, ...extra }),
    '/home-config/backup',
    { home_id: 95, name: 'May', description: {} },
  ],
  [
    'speakerGetDetailMusicFromHC',
    (c) => c.speakerGetDetailMusicFromHC('a&b'),
    '/hc-music/get-detail-music-file',
    { url: 'a&b', home_id: '95' },
  ],
])('%s sends the right request', async (_name, call, path, sent) => {
  await call(connection);
  const request = cloud.requests.find((one) => one.path === path);
  // A POST is compared by its body and a GET by its query, where values are text: hence home 95 in
  // one case and '95' in another. Where a case passes `home_id: 1` and expects 95, the current
  // home has to win over the caller's value.
  expect(request?.body ?? request?.query).toEqual(sent);
});

test('push registration is skipped in demo mode', async () => {
  // In this mode `isBotMode()` is true, and `changePushToken` returns that value without reaching
  // `post`. The answer is therefore plain `true` and not a result object.
  connection._isBotSever = true;
  const answer = await connection.addUserIdDevice({ token: 'push-id' });
  connection._isBotSever = false;
  expect(answer).toBe(true);
  expect(cloud.sentTo(API_TYPES.ADD_USERID_DEVICE)).toEqual([]);
});
