import { holdClock, releaseClock } from '@tests/peers/clock';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { FakeHub } from '@tests/peers/fakeHub';
import { type LinkedApp, linkApp } from '@tests/peers/linkedApp';
import { HANG_UP, refusal } from '@tests/peers/peer';
import { until } from '@tests/peers/until';
import * as authActions from '@/store/actions/authActions';
import { changeTypeConnection, rememberAccount } from '@/store/actions/configActions';
import { API_TYPES } from '@/store/protocol/endpoints';

let cloud: FakeCloud;
let app: LinkedApp;

beforeEach(async () => {
  cloud = await FakeCloud.start();
  app = await linkApp(cloud);
});
afterEach(async () => {
  releaseClock();
  app.close();
  await cloud.stop();
});

const signIns = () => cloud.sentTo(API_TYPES.LOGIN);
const reports = () => app.actions.map(({ type }) => type).filter((type) => /EXPIRED|CHANGE_PASS/.test(type));

function expireToken(): void {
  cloud.revokeTokens();
  app.connection._currentTimeExpired = Math.floor(Date.now() / 1000);
}

test('a token that expires under load costs one sign-in and no request', async () => {
  holdClock(4);
  expireToken();
  const openSocket = jest.spyOn(app.connection, 'connectSocket');
  const answers = await Promise.all([1, 2, 3, 4].map(() => app.connection.getListHome()));
  expect(answers.map(({ success }) => success)).toEqual([true, true, true, true]);
  expect(signIns()).toHaveLength(1);
  expect(app.state().config.token).toBe(app.connection._currentTokenServer);
  expect(reports()).toEqual([]);
  expect(openSocket).not.toHaveBeenCalled();

  await app.connection.getListHome();
  expect(signIns()).toHaveLength(1);
});

test('with a clock that is ahead one new sign-in is enough, until the cloud refuses its token', async () => {
  const signIn = cloud.signIn.bind(cloud);
  // By this clock each new token has long expired. The cloud knows better.
  jest.spyOn(cloud, 'signIn').mockImplementation((account) => signIn(account, -3600));
  const refused = new Set<string>();
  const accountOf = (token: string) => (refused.has(token) ? undefined : cloud.anna);
  jest.spyOn(cloud, 'accountOf' as never).mockImplementation(accountOf as never);
  app.connection._currentTimeExpired = 1;
  for (let request = 0; request < 3; request += 1) await app.connection.getListHome();
  expect(signIns()).toHaveLength(1);

  refused.add(String(app.connection._currentTokenServer));
  expect(await app.connection.getListHome()).toMatchObject({ success: true });
  expect(signIns()).toHaveLength(2);
  expect(reports()).toEqual([]);
});

test('a token that another tab has renewed is taken over, and the link stays', async () => {
  const openSocket = jest.spyOn(app.connection, 'connectSocket');
  const token = cloud.signIn(cloud.anna);
  app.store.dispatch(authActions.refreshToken(token));
  expect(app.connection._getToken(API_TYPES.REGISTER)).toBe(token);
  expect(openSocket).not.toHaveBeenCalled();
});

test('a sign-in that takes long keeps the other requests waiting, not failing', async () => {
  holdClock();
  expireToken();
  const release = cloud.hold(API_TYPES.LOGIN);
  const answers = Promise.all([1, 2].map(() => app.connection.getListHome()));
  await until(() => signIns().length);
  await jest.advanceTimersByTimeAsync(3500);
  release();
  await until(() => app.state().config.token === app.connection._currentTokenServer);
  await jest.advanceTimersByTimeAsync(1000);
  expect((await answers).map(({ success }) => success)).toEqual([true, true]);
  expect(reports()).toEqual([]);
});

test('a request that waits for the cloud sign-in goes to the cloud, even when the hub is linked meanwhile', async () => {
  const hub = await FakeHub.start(cloud.home);
  expireToken();
  const release = cloud.hold(API_TYPES.LOGIN);
  const statuses = app.connection.getStatusDevices();
  await until(() => signIns().length);
  app.store.dispatch(changeTypeConnection('auto'));
  await until(() => app.connection._isConnectedSocketLocal);
  release();
  expect(await statuses).toMatchObject({ success: true });
  expect(reports()).toEqual([]);
  app.close();
  await hub.stop();
});

test('what is refused for a token that has been renewed since goes out again with the new one', async () => {
  const release = cloud.hold(API_TYPES.GET_USER_INFOR, refusal(401));
  const late = app.connection.getUserInfo();
  await until(() => cloud.requests.at(-1)?.path === API_TYPES.GET_USER_INFOR);
  app.connection._currentTimeExpired = 1;
  expect(await app.connection.getListHome()).toMatchObject({ success: true });
  release();
  expect(await late).toMatchObject({ success: true });
  expect(signIns()).toHaveLength(1);
  expect(reports()).toEqual([]);
});

test('when the sign-in is refused, the old token goes out and its refusal is reported', async () => {
  cloud.anna.password = 'changed elsewhere';
  expireToken();
  expect(await app.connection.getListHome()).toMatchObject({ success: false, statusCode: 401 });
  expect(reports()).toEqual(['TOKEN_EXPIRED']);
});

test('a sign-in that was lost on its way is made up for once the cloud answers again', async () => {
  holdClock(4);
  expireToken();
  cloud.answer(API_TYPES.LOGIN, HANG_UP, 1);
  const answers = await Promise.all([app.connection.getListHome(), app.connection.getStatusDevices()]);
  expect(answers.map(({ success }) => success)).toEqual([true, true]);
  expect(reports()).toEqual([]);
});

test('a sign-in that ends after the user has signed out signs nobody in', async () => {
  expireToken();
  const release = cloud.hold(API_TYPES.LOGIN);
  const request = app.connection.getListHome();
  await until(() => signIns().length);
  app.store.dispatch(authActions.logOut());
  release();
  await request;
  expect(app.state().config.token).toBeUndefined();
  expect(app.connection._getToken(API_TYPES.REGISTER)).toBeUndefined();
});

test('a request that waits while somebody else signs in never goes out in their name', async () => {
  holdClock(4);
  expireToken();
  const release = cloud.hold(API_TYPES.LOGIN);
  const requests = [app.connection.getListHome(), app.connection.getUserInfo()];
  await until(() => signIns().length);
  app.store.dispatch(authActions.logOut());
  const { email, password } = cloud.ben;
  const token = cloud.signIn(cloud.ben);
  app.store.dispatch(authActions.loginSuccess({ token, data: { email, phonenumber: '', password } }));
  release();
  await Promise.all(requests);
  expect(cloud.requests.map(({ headers }) => headers.token)).not.toContain(token);
});

test('a password change does not sign in whoever has signed out meanwhile', async () => {
  holdClock();
  cloud.anna.password = 'new-secret';
  const release = cloud.hold(API_TYPES.LOGIN);
  app.connection.userChangePassword('new-secret');
  await until(() => signIns().length);
  app.store.dispatch(authActions.logOut());
  release();
  await cloud.settle();
  expect(app.state().authen.loginSuccess).toBe(false);
  expect(app.state().config).toMatchObject({ token: undefined, user: { password: '' } });
  expect(reports()).toEqual([]);
});

test('the own password change renews the sign-in and silences its notice for five seconds', async () => {
  holdClock();
  const notice = { homeid: 95, payload: { cmd: 'change_password', objects: [] } };
  cloud.anna.password = 'new-secret';
  app.connection.userChangePassword('new-secret');
  await until(() => app.state().config.user.password === 'new-secret');
  app.connection.onSystem(notice);
  expect(reports()).toEqual([]);

  await jest.advanceTimersByTimeAsync(5000);
  app.connection.onSystem(notice);
  expect(reports()).toEqual(['ON_SYSTEM_USER_CHANGE_PASSWORD']);
});

test('the notice of the own password change may come before its answer, that of a refused one counts', async () => {
  const { password } = cloud.anna;
  const change = (password_old: string) =>
    app.connection.changePassword({
      password_old,
      password_new: 'new-secret',
      password_retype: 'new-secret',
    });
  const notice = { homeid: 95, payload: { cmd: 'change_password', objects: [] } };
  const release = cloud.hold(API_TYPES.CHANGE_PASSOWRD);
  const answer = change(password);
  await until(() => cloud.sentTo(API_TYPES.CHANGE_PASSOWRD).length);
  app.connection.onSystem(notice);
  release();
  expect(await answer).toMatchObject({ success: true });
  expect(reports()).toEqual([]);

  expect(await change('wrong')).toMatchObject({ success: false });
  app.connection.onSystem(notice);
  expect(reports()).toEqual(['ON_SYSTEM_USER_CHANGE_PASSWORD']);
});

test('the own password change leaves who is not remembered signed in', async () => {
  holdClock();
  app.store.dispatch(rememberAccount(false));
  app.store.dispatch(authActions.loginSuccess({ data: { email: cloud.anna.email, password: 'old' } }));
  app.connection.userChangePassword('new-secret');
  await cloud.settle();
  expect([reports(), signIns()]).toEqual([[], []]);
  expect(app.state().config.user).toMatchObject({ email: '', password: 'new-secret' });
  expect(await app.connection.getListHome()).toMatchObject({ success: true });
});

test('a password change whose sign-in fails counts as made elsewhere', async () => {
  holdClock();
  app.connection.userChangePassword('not the one');
  await until(() => reports().length);
  expect(reports()).toEqual(['ON_SYSTEM_USER_CHANGE_PASSWORD']);
});
