/*
 * Runs the app's connection against a fake cloud, and in some tests a fake hub, to check how a
 * request settles: through the HTTP answer, through a message pushed for the home, or through the
 * timeout. A fresh cloud and a signed-in app are set up before each test; tests of a connected hub
 * close that app, start the hub and sign in again with the connection type 'auto'. The helpers
 * read the recorded store actions and the requests that the cloud received, so the assertions
 * cover both what the user is shown and what was sent.
 */
import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { FakeHub } from '@tests/peers/fakeHub';
import { createRefusal, NO_RESPONSE, ok } from '@tests/peers/peer';
import { HUB_MAC, sampleDevice } from '@tests/peers/sampleHome';
import { type SignedInApp, startSignedInApp } from '@tests/peers/signedInApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { runWithLoading } from '@/handles/feedback';
import { overlays } from '@/handles/overlays';
import { configProject } from '@/platform/environment/brand';
import { logOut } from '@/store/actions/authActions';
import type { NotifyEntry } from '@/store/actions/statusActions';
import { API_TYPES } from '@/store/protocol/endpoints';
import { commonStrings, groupStrings } from '@/strings';

const { PUSH_CONFIG, PUSH_CONFTROL, GET_LIST_HOME, EDIT_HOME } = API_TYPES;

let cloud: FakeCloud;
let app: SignedInApp;

beforeEach(async () => {
  cloud = await FakeCloud.start();
  app = await startSignedInApp(cloud);
});
// The clock goes back to normal first, so that closing the app and stopping the server don't
// depend on timers that nobody advances.
afterEach(async () => {
  stopFakeClock();
  app.close();
  await cloud.stop();
});

/**
 * One action can carry several entries, so they are flattened into a single list in the order of
 * dispatch. Counting this list is how the tests prove that a failure is shown once.
 */
const banners = (): NotifyEntry[] =>
  app.actions
    .filter(({ type }) => type === 'received-notify')
    .flatMap(({ payload }) => payload as NotifyEntry[]);
const token = () => app.connection._getToken(EDIT_HOME);
const editHome = () => app.connection.POST(EDIT_HOME, { name: 'Villa' }, token());
const addFloor = () => app.connection.addOrEditFloor([{ floorid: '1', name: 'Attic' }]);
const pushToHome = (event: string, payload: object) => cloud.push(event, { homeid: cloud.home.id, payload });
/**
 * Undefined until the cloud has received a configuration request, so it also serves as the
 * condition for `waitUntil`.
 */
const lastReqid = () => cloud.sentTo(PUSH_CONFIG).at(-1)?.payload.reqid;

test('without a readable response, POST resolves to a failure and GET rejects', async () => {
  const fail = async () => {
    expect(await editHome()).toMatchObject({ success: false, statusCode: 597 });
    // POST turns a transport error into a result with status 597, but GET has no such catch, so
    // its rejection reaches the caller.
    await expect(app.connection.getListHome()).rejects.toThrow();
  };
  for (const path of [EDIT_HOME, GET_LIST_HOME]) cloud.answer(path, '<html>Bad gateway</html>', 1);
  await fail();
  await cloud.goOffline();
  await fail();
  // Four requests have failed, but only the two POSTs add a banner. A rejected GET leaves before
  // any error handling in `requests`.
  expect(banners()).toEqual(Array(2).fill({ content: commonStrings.statusCodes[998], type: 'error' }));

  await cloud.goOnline();
  cloud.answer(EDIT_HOME, ok());
  expect(await editHome()).toMatchObject({ success: true });
  expect(await app.connection.getListHome()).toMatchObject({ success: true });
});

test('a request without a response times out and shows an error banner', async () => {
  cloud.home.isReporting = false;
  const release = cloud.hold(PUSH_CONFIG);
  // The clock is replaced before the request is made. Otherwise the request's timeout would run on
  // the real clock and advancing the fake one would not trigger it.
  startFakeClock();
  const floor = addFloor();
  await waitUntil(lastReqid);
  const late = lastReqid();
  await jest.advanceTimersByTimeAsync(30_000);
  const timeout = { success: false, statusCode: 597, message: 'Request timeout' };
  expect(await floor).toMatchObject(timeout);
  expect(banners()).toEqual([{ content: 'Request timeout', type: 'error' }]);

  // Both late answers, over HTTP and as a pushed event, carry the id of a request that has already
  // timed out. `completeRequest` removed its callback at the timeout, so they find nothing to
  // complete and add no banner.
  release();
  pushToHome('errorSys', { reqid: late, statusCode: 500, message: 'Too late' });
  cloud.home.isReporting = true;
  expect(await addFloor()).toMatchObject({ success: true });
  expect(banners()).toHaveLength(1);
});

describe('a configuration change resolves before the HTTP response', () => {
  test.each([
    ['config', { cmd: 'response', objects: [{ type: 'floors', data: [] }] }, { success: true, data: [] }],
    ['config', { cmd: 'response', objects: [] }, { success: false, statusCode: 597 }],
    ['errorSys', { statusCode: 611, message: 'No room left' }, { success: false, statusCode: 611 }],
  ])('when the event "%s" arrives with %j', async (event, payload, expected) => {
    // The cloud never answers over HTTP here, so only the pushed event can settle the change.
    cloud.answer(PUSH_CONFIG, NO_RESPONSE);
    const floor = addFloor();
    await waitUntil(lastReqid);
    // The id is merged in at this point because it is generated while the request is prepared,
    // long after the table was built. Without the matching id the event would not be assigned to
    // the request.
    pushToHome(event, { ...payload, reqid: lastReqid() });
    expect(await floor).toMatchObject(expected);
    expect(banners()).toHaveLength(expected.success ? 0 : 1);
    if ('message' in payload) expect(banners()[0].content).toBe('No room left');
  });
});

test('a change whose report is missing is fetched after eight seconds', async () => {
  // Keeps a reference to the cloud's own list. The check after the change shows that the cloud has
  // stored the floor, although the app hasn't received a report of it.
  const { floors } = cloud.home.config;
  const isAttic = ({ name }: { name?: string }) => name === 'Attic';
  startFakeClock();
  cloud.home.isReporting = false;
  expect(await addFloor()).toMatchObject({ success: true });
  expect(floors.some(isAttic)).toBe(true);
  // The response arrives before the report.
  cloud.answer(PUSH_CONFIG, ok(), 1);
  await app.connection.addOrEditRoom([{ roomid: '1', name: 'Den' }]);
  // This report answers the room's change only. It must not cancel the fetch that is still due for
  // the floor.
  pushToHome('config', { cmd: 'response', reqid: lastReqid(), objects: [{ type: 'rooms', data: [] }] });
  // 7900 ms and the 100 ms below add up to the eight seconds. The check in between proves that the
  // floor isn't fetched early.
  await jest.advanceTimersByTimeAsync(7900);
  await cloud.settle();
  expect(app.state().homeConfig.floors.some(isAttic)).toBe(false);
  await jest.advanceTimersByTimeAsync(100);
  await waitUntil(() => app.state().homeConfig.floors.some(isAttic));

  cloud.home.isReporting = true;
  await addFloor();
  await app.connection.allowDeviceConnect(1, HUB_MAC);
  // Both changes have been made with reporting switched on, so the number of requests must stay
  // the same for the next eight seconds.
  const asked = cloud.requests.length;
  await jest.advanceTimersByTimeAsync(8000);
  await cloud.settle();
  expect(cloud.requests).toHaveLength(asked);
});

// Without `resolveOnHttp`, a command waits for the hub's report. The refusal with status 500 shows
// a banner but leaves the command pending, and the status message with the same id then completes
// it as a success.
test('a command succeeds if the hub reports it, even if the HTTP response is a refusal', async () => {
  cloud.answer(PUSH_CONFTROL, createRefusal(500, 'Busy'));
  const control = app.connection.POST(PUSH_CONFTROL, { homeid: 95, payload: { cmd: 'set' } }, token());
  // The banner shows that the refusal has been processed. Pushing the report earlier would not
  // test this order.
  await waitUntil(() => banners().length);
  const [{ payload }] = cloud.sentTo(PUSH_CONFTROL);
  pushToHome('status', { cmd: 'status', objects: [], reqid: payload.reqid });
  expect(await control).toMatchObject({ success: true, data: { reqid: payload.reqid } });
});

test('refused requests report an expired token or lost access to the home', async () => {
  cloud.answer(EDIT_HOME, createRefusal(401), 1);
  await editHome();
  // The last action can be checked because `showFailureOnce` adds no banner after the session has
  // been reported as ended.
  expect(app.actions.at(-1)?.type).toBe('TOKEN_EXPIRED');

  // Status 402 is final for a request with the session's token, so it isn't retried. Besides the
  // dialog, it deletes the cached home 95 of user 7, which is why restoring it gives an empty
  // object.
  cloud.answer(EDIT_HOME, createRefusal(402), 1);
  await editHome();
  expect(app.actions.at(-1)?.type).toBe('user-change-permission');
  expect(await app.connection._localData.restoreHomes(7, 95)).toEqual({});
});

// Whether a URL belongs to a hub is decided by comparing it with the cloud's address. The same
// server is therefore asked twice: first as an unknown address, which counts as a hub, and then as
// the cloud itself.
test('a self-signed certificate is accepted from a hub, but not from the cloud', async () => {
  const impostor = await FakeHub.start(cloud.home);
  const [{ ip }] = cloud.home.config.hcs;
  const server = configProject.sever.product;
  const { URL_SEVER_API } = server;
  const url = `https://${ip}:89`;
  const ask = () => app.connection.POST(`${url}${EDIT_HOME}`, {}, cloud.home.token_key, { isFullUrl: true });
  await ask();
  server.URL_SEVER_API = url;
  const answer = await ask();
  // The configuration is shared, so the address is restored before the assertions, where a failure
  // would end the test early.
  server.URL_SEVER_API = URL_SEVER_API;
  await impostor.stop();
  expect(answer).toMatchObject({ statusCode: 597 });
  // Only the first request arrived. The second failed at the certificate, before anything was
  // sent.
  expect(impostor.requests).toHaveLength(1);
});

// A hub's refusal says nothing about the cloud session. `prepareRetry` switches such a request to
// the cloud with the session's token, so the user sees neither a dialog nor a banner.
test.each([401, 402])('a refusal with status %s from a hub does not sign the user out', async (code) => {
  app.close();
  const hub = await FakeHub.start(cloud.home);
  app = await startSignedInApp(cloud, { typeConnection: 'auto' });
  for (const path of [PUSH_CONFTROL, PUSH_CONFIG]) hub.answer(path, createRefusal(code));
  expect(
    await app.connection.controlDevices(sampleDevice.lamp, { command: 'OnOff', params: { on: true } }),
  ).toMatchObject({
    success: true,
  });
  expect(await addFloor()).toMatchObject({ success: true });
  expect(await app.connection.loginLocalHCG1()).toMatchObject({ success: false });
  // The change was sent once to the hub, which refused it, and once to the cloud, which accepted
  // it.
  expect([hub, cloud].map((peer) => peer.sentTo(PUSH_CONFIG).length)).toEqual([1, 1]);
  const types = app.actions.map(({ type }) => type);
  for (const end of ['TOKEN_EXPIRED', 'user-change-permission']) expect(types).not.toContain(end);
  expect(banners()).toEqual([]);
  app.connection.disconnectSoketLocal();
  await hub.stop();
});

describe('a failure is shown once', () => {
  const { requestFailed, statusCodes } = commonStrings;
  // The outer call only picks the mode and the inner one sends the command. `app` is still unset
  // while the test tables are built, so nothing may be sent before the test runs.
  const control = (resolveOnHttp: boolean) => () =>
    app.connection.controlDevices(
      sampleDevice.lamp,
      { command: 'OnOff', params: { on: true } },
      undefined,
      resolveOnHttp,
    );

  test.each([
    ['a request to the cloud', API_TYPES.DELETE_HOME, () => app.connection.deleteHome(95)],
    ["a change of the hub's configuration", PUSH_CONFIG, addFloor],
    ['a command to a device', PUSH_CONFTROL, control(true)],
    ['a change of a member', PUSH_CONFIG, () => app.connection.shareUser([{ userid: 8 }])],
  ])('for %s that is refused or not delivered', async (_peer, path, ask) => {
    const { notify } = overlays;
    const bannerTitles: string[] = [];
    // Records titles instead of showing them. An entry would mean that `runWithLoading` has
    // announced a failure that POST had already shown as a banner.
    overlays.notify = {
      pushNotify: ({ title }) => void (title && bannerTitles.push(title)),
      show() {},
      hide() {},
    };
    cloud.answer(path, createRefusal(500), 1);
    await runWithLoading(ask, { failed: 'Not saved' });
    cloud.answer(path, createRefusal(500, 'Busy'), 1);
    await runWithLoading(ask);
    await cloud.goOffline();
    await runWithLoading(ask);
    await ask();
    const unreachable = statusCodes[998];
    // Four attempts give four banners: the default text for a refusal without a message, the
    // cloud's own message, and the text for an unreachable cloud with and without
    // `runWithLoading`. 'Not saved' must not appear.
    expect(banners().map(({ content }) => content)).toEqual([
      requestFailed,
      'Busy',
      unreachable,
      unreachable,
    ]);
    expect(bannerTitles).toEqual([]);
    overlays.notify = notify;
  });

  test.each([
    ['floors', () => app.connection.orderFloors([{ floorid: '1', order: 2 }]), groupStrings.updateFloorFalse],
    [
      'rooms',
      () => app.connection.orderRooms([{ roomid: '1', order: 2 }]),
      groupStrings.updateOrderRoomFalse,
    ],
  ])('for a new order of %s that is refused or not delivered', async (_list, ask, failed) => {
    cloud.answer(PUSH_CONFIG, createRefusal(500), 1);
    await ask();
    cloud.answer(PUSH_CONFIG, createRefusal(500, 'Busy'), 1);
    await ask();
    await cloud.goOffline();
    await ask();
    // The list's own text is used only for a refusal without a message. A message from the cloud
    // takes precedence, and a missing connection has its own text.
    expect(banners().map(({ content }) => content)).toEqual([failed, 'Busy', statusCodes[998]]);
  });

  test('for a refused command that the hub never reports', async () => {
    startFakeClock();
    cloud.home.isReporting = false;
    cloud.answer(PUSH_CONFTROL, createRefusal(500));
    const silent = control(false)();
    await waitUntil(() => banners().length);
    // The wait for the hub ends with the timeout result. Its status 597 leaves open whether the
    // command was carried out, so it adds no second banner to that of the refusal.
    await jest.advanceTimersByTimeAsync(30_000);
    expect(await silent).toMatchObject({ success: false });
    expect(banners()).toEqual([{ content: requestFailed, type: 'error' }]);
  });
});

test('losing access to the previous home does not close the selected home', async () => {
  const forget = jest.spyOn(app.connection._localData, 'deleteHomeStore');
  const release = cloud.hold(EDIT_HOME, createRefusal(402));
  const answer = editHome();
  await waitUntil(() => cloud.sentTo(EDIT_HOME).length);
  // The home changes while the refusal is on its way. The request still carries home 95, which it
  // recorded when it was prepared.
  app.connection._curentHomeId = 96;
  release();
  await answer;
  // The cache of the lost home is deleted although the dialog is suppressed, since the access to
  // that home has ended either way.
  expect(forget.mock.calls).toEqual([[7, 95]]);
  expect(app.actions.map(({ type }) => type)).not.toContain('user-change-permission');
});

test.each([
  ['opening another home', () => Object.assign(app.connection, { _curentHomeId: 96 })],
  ['signing out', () => app.store.dispatch(logOut())],
])('a failure is not shown after %s', async (_case, leave) => {
  const release = cloud.hold(EDIT_HOME, createRefusal(500, 'Busy'));
  const answer = editHome();
  // The request must have reached the cloud before the user leaves. By then it has recorded its
  // home and the count of sign-outs, which `isAbandoned` compares later.
  await waitUntil(() => cloud.sentTo(EDIT_HOME).length);
  leave();
  release();
  expect(await answer).toMatchObject({ success: false });
  expect(banners()).toEqual([]);
});

test('requests go to the cloud after the hub has disconnected', async () => {
  app.close();
  const hub = await FakeHub.start(cloud.home);
  app = await startSignedInApp(cloud, { typeConnection: 'auto' });
  const body = { homeid: 95, payload: { cmd: 'set', objects: [] } };
  const control = () =>
    app.connection.POST(PUSH_CONFTROL, body, app.connection._getToken(PUSH_CONFTROL), {
      resolveOnHttp: true,
    });
  // The hub stays silent, so the command is still pending when the connection breaks.
  hub.answer(PUSH_CONFTROL, NO_RESPONSE);
  const lost = control();
  await waitUntil(() => hub.sentTo(PUSH_CONFTROL).length);
  expect(cloud.sentTo(PUSH_CONFTROL)).toEqual([]);

  await hub.goOffline();
  expect(await lost).toMatchObject({ success: false, statusCode: 597 });
  await waitUntil(() => !app.connection._isConnectedSocketLocal);
  expect(await control()).toMatchObject({ success: true });
  // Only the second command reached the cloud. The lost one ended with status 597, which is not a
  // refusal, so it wasn't repeated over the other route.
  expect(cloud.sentTo(PUSH_CONFTROL)).toHaveLength(1);
  expect(app.state().homeStatus.socket_local).toBe(false);

  hub.answer(PUSH_CONFTROL, ok());
  await hub.goOnline();
  await waitUntil(() => app.connection._isConnectedSocketLocal);
  app.connection.disconnectSoketLocal();
  await hub.stop();
});

// The counter is read before it is increased and is shared by all prefixes, so the two ids end in
// 0 and 1. The prefix is joined without a separator.
test('request ids count from 0', () => {
  app.connection._countReq = 0;
  const ids = [app.connection.generateReqid(), app.connection.generateReqid('irLearn')];
  expect(ids).toEqual([
    expect.stringMatching(/^android-Test-Phone-\d+-0$/),
    expect.stringMatching(/^irLearnandroid-Test-Phone-\d+-1$/),
  ]);
});
