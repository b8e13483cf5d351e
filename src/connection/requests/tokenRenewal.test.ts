/*
 * Checks how the app replaces a session token that has expired or that the cloud refuses. Requests
 * made meanwhile should share one sign-in and then continue with the new token, unless the user
 * has signed out or a command has become too old. Holding back the cloud's answer to the sign-in
 * lets a test change the state in the middle of a renewal. The sign-ins that the cloud received
 * and the recorded session-ending actions then show whether the renewal went unnoticed by the
 * user.
 */
import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { FakeHub } from '@tests/peers/fakeHub';
import { createRefusal, HANG_UP } from '@tests/peers/peer';
import { sampleDevice } from '@tests/peers/sampleHome';
import { type SignedInApp, startSignedInApp } from '@tests/peers/signedInApp';
import { waitUntil } from '@tests/peers/waitUntil';
import * as authActions from '@/store/actions/authActions';
import { changeTypeConnection, rememberAccount } from '@/store/actions/configActions';
import { API_TYPES } from '@/store/protocol/endpoints';

let cloud: FakeCloud;
let app: SignedInApp;

beforeEach(async () => {
  cloud = await FakeCloud.start();
  app = await startSignedInApp(cloud);
});
afterEach(async () => {
  stopFakeClock();
  app.close();
  await cloud.stop();
});

/**
 * Setting up the signed-in app adds no entry here, so a length of 1 means exactly one renewal.
 */
const signIns = () => cloud.sentTo(API_TYPES.LOGIN);
/**
 * Keeps only the actions that end the session, `TOKEN_EXPIRED` and
 * `ON_SYSTEM_USER_CHANGE_PASSWORD`. An empty list means that the user was not asked to sign in
 * again.
 */
const reports = () => app.actions.map(({ type }) => type).filter((type) => /EXPIRED|CHANGE_PASS/.test(type));

/**
 * Ends the token on both sides: the cloud refuses it, and the app considers it expired before it
 * sends anything. The app's expiry time is in seconds, hence the division by 1000.
 */
function expireToken(): void {
  cloud.revokeTokens();
  app.connection._currentTimeExpired = Math.floor(Date.now() / 1000);
}

test('parallel requests with an expired token cause a single sign-in', async () => {
  startFakeClock(4);
  expireToken();
  const openSocket = jest.spyOn(app.connection, 'connectSocket');
  const answers = await Promise.all([1, 2, 3, 4].map(() => app.connection.getListHome()));
  expect(answers.map(({ success }) => success)).toEqual([true, true, true, true]);
  expect(signIns()).toHaveLength(1);
  // The store and the connection each keep a copy of the token, and both must have the renewed
  // one.
  expect(app.state().config.token).toBe(app.connection._currentTokenServer);
  expect(reports()).toEqual([]);
  expect(openSocket).not.toHaveBeenCalled();

  await app.connection.getListHome();
  expect(signIns()).toHaveLength(1);
});

test('a fast phone clock does not cause a new sign-in for every request', async () => {
  // Bound before the spy replaces the method, so that the mock can still call the real one.
  const signIn = cloud.signIn.bind(cloud);
  // Every new token looks expired to the phone, but the cloud accepts it.
  jest.spyOn(cloud, 'signIn').mockImplementation((account) => signIn(account, -3600));
  const refused = new Set<string>();
  const findAccount = (token: string) => (refused.has(token) ? undefined : cloud.anna);
  jest.spyOn(cloud, 'findAccount' as never).mockImplementation(findAccount as never);
  // One second after the start of 1970 is long past, so the first request has to sign in. The
  // other two must reuse its token although that looks expired too.
  app.connection._currentTimeExpired = 1;
  for (let request = 0; request < 3; request += 1) await app.connection.getListHome();
  expect(signIns()).toHaveLength(1);

  // Now the cloud itself refuses the current token. `prepareRetry` finds no newer one and forces a
  // second sign-in, after which the request is repeated.
  refused.add(String(app.connection._currentTokenServer));
  expect(await app.connection.getListHome()).toMatchObject({ success: true });
  expect(signIns()).toHaveLength(2);
  expect(reports()).toEqual([]);
});

test('uses a token that another browser tab has renewed', async () => {
  const openSocket = jest.spyOn(app.connection, 'connectSocket');
  // Signs in at the cloud without involving the app. Dispatching the token then has the same
  // effect as a renewal in another tab.
  const token = cloud.signIn(cloud.anna);
  app.store.dispatch(authActions.refreshToken(token));
  expect(app.connection._getToken(API_TYPES.REGISTER)).toBe(token);
  expect(openSocket).not.toHaveBeenCalled();
});

test('requests wait for a slow sign-in instead of failing', async () => {
  startFakeClock();
  expireToken();
  const release = cloud.hold(API_TYPES.LOGIN);
  const answers = Promise.all([1, 2].map(() => app.connection.getListHome()));
  await waitUntil(() => signIns().length);
  // The sign-in stays unanswered for 3.5 seconds. The requests must neither fail in this time nor
  // report the session as expired.
  await jest.advanceTimersByTimeAsync(3500);
  release();
  await waitUntil(() => app.state().config.token === app.connection._currentTokenServer);
  await jest.advanceTimersByTimeAsync(1000);
  expect((await answers).map(({ success }) => success)).toEqual([true, true]);
  expect(reports()).toEqual([]);
});

test('commands are not sent if the phone has slept while they waited for the sign-in', async () => {
  startFakeClock(4);
  expireToken();
  const release = cloud.hold(API_TYPES.LOGIN);
  const answers = Promise.all([
    app.connection.controlDevices(sampleDevice.lamp, { command: 'OnOff', params: { on: true } }),
    app.connection.activeRules(['1']),
  ]);
  await waitUntil(() => signIns().length);
  const wakeTime = Date.now() + 600_000;
  // Moves the time ahead by ten minutes without firing timers, as when a phone wakes up.
  // `transmit` compares the time with the expiry that was set before the renewal, and so drops the
  // commands.
  jest.setSystemTime(wakeTime);
  release();
  const timeout = { success: false, message: 'Request timeout' };
  expect(await answers).toMatchObject([timeout, timeout]);
  // The result has to come soon after waking. A command that waited for the hub's report would
  // otherwise take a whole further timeout.
  expect(Date.now() - wakeTime).toBeLessThan(10_000);
  expect(cloud.sentTo(API_TYPES.PUSH_CONFTROL)).toEqual([]);
});

test('a request waiting for the sign-in goes to the cloud even if the hub connects meanwhile', async () => {
  const hub = await FakeHub.start(cloud.home);
  expireToken();
  const release = cloud.hold(API_TYPES.LOGIN);
  const statuses = app.connection.getStatusDevices();
  await waitUntil(() => signIns().length);
  // Makes the app connect to the hub during the renewal. The request chose the cloud's URL before
  // it began to wait, so the new connection doesn't redirect it.
  app.store.dispatch(changeTypeConnection('auto'));
  await waitUntil(() => app.connection._isConnectedSocketLocal);
  release();
  expect(await statuses).toMatchObject({ success: true });
  expect(reports()).toEqual([]);
  app.close();
  await hub.stop();
});

test('a request refused because of an old token is repeated with the new token', async () => {
  const release = cloud.hold(API_TYPES.GET_USER_INFOR, createRefusal(401));
  const late = app.connection.getUserInfo();
  await waitUntil(() => cloud.requests.at(-1)?.path === API_TYPES.GET_USER_INFOR);
  // Forces the next request to renew the token while the first one, sent with the old token, is
  // still unanswered.
  app.connection._currentTimeExpired = 1;
  expect(await app.connection.getListHome()).toMatchObject({ success: true });
  release();
  expect(await late).toMatchObject({ success: true });
  // The late refusal causes no second sign-in. The latest token already differs from the refused
  // one, so the request is repeated with it directly.
  expect(signIns()).toHaveLength(1);
  expect(reports()).toEqual([]);
});

test('the session is reported as expired if the app cannot sign in again', async () => {
  // The app still holds the old password, so its attempt to sign in again is refused.
  cloud.anna.password = 'changed elsewhere';
  expireToken();
  expect(await app.connection.getListHome()).toMatchObject({ success: false, statusCode: 401 });
  expect(reports()).toEqual(['TOKEN_EXPIRED']);
});

test('the sign-in is repeated after a connection failure', async () => {
  startFakeClock(4);
  expireToken();
  // The first sign-in breaks off without an answer. That doesn't prove the password wrong, so the
  // app tries again instead of reporting the session as expired.
  cloud.answer(API_TYPES.LOGIN, HANG_UP, 1);
  const answers = await Promise.all([app.connection.getListHome(), app.connection.getStatusDevices()]);
  expect(answers.map(({ success }) => success)).toEqual([true, true]);
  expect(reports()).toEqual([]);
});

test('a sign-in that finishes after the user has signed out is ignored', async () => {
  expireToken();
  const release = cloud.hold(API_TYPES.LOGIN);
  const request = app.connection.getListHome();
  await waitUntil(() => signIns().length);
  app.store.dispatch(authActions.logOut());
  release();
  await request;
  // The late answer must not restore the token, neither in the store nor in the connection.
  expect(app.state().config.token).toBeUndefined();
  expect(app.connection._getToken(API_TYPES.REGISTER)).toBeUndefined();
});

test('a waiting request is not sent with the token of the next user', async () => {
  startFakeClock(4);
  expireToken();
  const release = cloud.hold(API_TYPES.LOGIN);
  const requests = [app.connection.getListHome(), app.connection.getUserInfo()];
  await waitUntil(() => signIns().length);
  app.store.dispatch(authActions.logOut());
  const { email, password } = cloud.ben;
  // The next user's token comes straight from the cloud, so the held sign-in still belongs to the
  // previous user when it is released.
  const token = cloud.signIn(cloud.ben);
  app.store.dispatch(authActions.loginSuccess({ token, data: { email, phonenumber: '', password } }));
  release();
  await Promise.all(requests);
  // The waiting requests were made for the previous user. Sending them with this token would run
  // them in the wrong account.
  expect(cloud.requests.map(({ headers }) => headers.token)).not.toContain(token);
});

test('signing out during a password change does not sign the user in again', async () => {
  startFakeClock();
  // The cloud accepts the new password, so the held sign-in would succeed. Only the sign-out can
  // keep its result from being used.
  cloud.anna.password = 'new-secret';
  const release = cloud.hold(API_TYPES.LOGIN);
  app.connection.userChangePassword('new-secret');
  await waitUntil(() => signIns().length);
  app.store.dispatch(authActions.logOut());
  release();
  await cloud.settle();
  expect(app.state().authen.loginSuccess).toBe(false);
  // The password must stay empty as well. A late result that stored it would let the app sign in
  // again by itself.
  expect(app.state().config).toMatchObject({ token: undefined, user: { password: '' } });
  expect(reports()).toEqual([]);
});

test("the cloud's notice of the user's own password change is ignored for five seconds", async () => {
  startFakeClock();
  const notice = { homeid: 95, payload: { cmd: 'change_password', objects: [] } };
  cloud.anna.password = 'new-secret';
  app.connection.userChangePassword('new-secret');
  // The stored password shows that the new sign-in has finished. The cloud's notice may follow
  // shortly after and must not end the user's own session.
  await waitUntil(() => app.state().config.user.password === 'new-secret');
  app.connection.onSystem(notice);
  expect(reports()).toEqual([]);

  await jest.advanceTimersByTimeAsync(5000);
  app.connection.onSystem(notice);
  expect(reports()).toEqual(['ON_SYSTEM_USER_CHANGE_PASSWORD']);
});

test("the cloud's notice of a password change is ignored while the app changes the password", async () => {
  const { password } = cloud.anna;
  const change = (password_old: string) =>
    app.connection.changePassword({
      password_old,
      password_new: 'new-secret',
      password_retype: 'new-secret',
    });
  const notice = { homeid: 95, payload: { cmd: 'change_password', objects: [] } };
  // Holding the answer keeps the change in progress while the notice arrives, so the app can't
  // know yet whether it will succeed.
  const release = cloud.hold(API_TYPES.CHANGE_PASSOWRD);
  const answer = change(password);
  await waitUntil(() => cloud.sentTo(API_TYPES.CHANGE_PASSOWRD).length);
  app.connection.onSystem(notice);
  release();
  expect(await answer).toMatchObject({ success: true });
  expect(reports()).toEqual([]);

  // A refused change must not keep the notice suppressed. The next one comes from elsewhere and is
  // reported at once.
  expect(await change('wrong')).toMatchObject({ success: false });
  app.connection.onSystem(notice);
  expect(reports()).toEqual(['ON_SYSTEM_USER_CHANGE_PASSWORD']);
});

test('a user without "Remember me" has to sign in again after a password change', () => {
  startFakeClock();
  app.store.dispatch(rememberAccount(false));
  app.store.dispatch(authActions.loginSuccess({ data: { email: cloud.anna.email, password: 'old' } }));
  app.connection.userChangePassword('new-secret');
  // The report is made within the call itself, so nothing is awaited. No sign-in is sent, and the
  // user has to enter the new password.
  expect([reports(), signIns()]).toEqual([['ON_SYSTEM_USER_CHANGE_PASSWORD'], []]);
});

test('a request that the cloud refuses after a password change waits for the new sign-in', async () => {
  startFakeClock(4);
  cloud.anna.password = 'new-secret';
  // Unlike `expireToken`, this leaves the app's expiry time alone. The app sends the old token and
  // learns only from the refusal that it is no longer valid.
  cloud.revokeTokens();
  const release = cloud.hold(API_TYPES.LOGIN);
  app.connection.userChangePassword('new-secret');
  const answer = app.connection.getListHome();
  await waitUntil(() => cloud.sentTo(API_TYPES.GET_LIST_HOME).length);
  // Lets the refusal reach the app while the sign-in is still held. The request then has to wait
  // for that sign-in instead of reporting the session as expired.
  await cloud.settle();
  release();
  expect(await answer).toMatchObject({ success: true });
  expect(reports()).toEqual([]);
});

test('reports a changed password if the sign-in after a password change fails', async () => {
  startFakeClock();
  // The cloud's password hasn't changed, so the sign-in with this one is refused and the user has
  // to enter the right one.
  app.connection.userChangePassword('not the one');
  await waitUntil(() => reports().length);
  expect(reports()).toEqual(['ON_SYSTEM_USER_CHANGE_PASSWORD']);
});
