import * as authActions from '@/store/actions/authActions';
import { API_TYPES } from '@/store/endpoints';
import { holdClock, releaseClock } from '../../tests/peers/clock';
import { FakeCloud } from '../../tests/peers/fakeCloud';
import { type LinkedApp, linkApp } from '../../tests/peers/linkedApp';
import { until } from '../../tests/peers/until';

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
  holdClock(20);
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

test('when the sign-in is refused, the old token goes out and its refusal is reported', async () => {
  cloud.anna.password = 'changed elsewhere';
  expireToken();
  expect(await app.connection.getListHome()).toMatchObject({ success: false, statusCode: 401 });
  expect(reports()).toEqual(['TOKEN_EXPIRED']);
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

test('a password change whose sign-in fails counts as made elsewhere', async () => {
  holdClock();
  app.connection.userChangePassword('not the one');
  await until(() => reports().length);
  expect(reports()).toEqual(['ON_SYSTEM_USER_CHANGE_PASSWORD']);
});
