import AsyncStorage from '@react-native-async-storage/async-storage';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { until } from '@tests/peers/until';
import { updates } from '@/platform/updates';
import { commonStrings, setStringsLanguage } from '@/strings';
import * as authActions from './actions/authActions';
import { rememberAccount, setVibrate } from './actions/configActions';
import { getListHomeSuccess, selectHome } from './actions/homeActions';
import type { AppAction } from './appAction';
import { configureStore } from './configureStore';

const mockListeners: (() => void)[] = [];
const mockOwn = { text: null as string | null };
jest.mock('@/platform/storage/otherTabs', () => ({
  otherTabs: {
    shareStorage: true,
    onWritten: (_key: string, listener: () => void) => mockListeners.push(listener),
    keepOwn: (text: string) => {
      mockOwn.text = text;
    },
    own: () => mockOwn.text,
  },
}));

const DOCUMENT = 'configReducer';
const restart = jest.spyOn(updates, 'restart').mockResolvedValue();
const cloud = new FakeCloud();
const signIn = (account = cloud.anna) =>
  authActions.loginSuccess({
    token: cloud.signIn(account),
    data: { email: account.email, phonenumber: '', password: account.password },
  });

const demoToken = `e30.${Buffer.from('{"iss":"demo"}').toString('base64url')}.x`;

/**
 * Opens a tab, which is a separate store on the shared storage. It notices what other tabs write only when the test
 * calls `hear`.
 */
async function openTab(...before: AppAction[]) {
  const store = await new Promise<ReturnType<typeof configureStore>>((resolve) => {
    const made = configureStore(
      function* () {},
      () => resolve(made),
    );
  });
  const hear = mockListeners.at(-1) as () => void;
  for (const action of before) store.dispatch(action);
  await written();
  return { dispatch: store.dispatch, config: () => store.getState().config, hear };
}

const written = () => new Promise((resolve) => setTimeout(resolve, 30));
const stored = async () => JSON.parse((await AsyncStorage.getItem(DOCUMENT)) ?? '{}');

beforeEach(async () => {
  await AsyncStorage.clear();
  mockOwn.text = null;
  restart.mockClear();
});
afterAll(() => setStringsLanguage('en'));

test.each(['is notified of the sign-out', 'writes a setting before it is notified'])(
  'after a sign-out in one tab, the other restarts and does not store its token again when it %s',
  async (when) => {
    const first = await openTab(signIn());
    const second = await openTab();
    expect(second.config().token).toBe(first.config().token);
    first.dispatch(authActions.logOut());
    await written();
    if (when === 'is notified of the sign-out') second.hear();
    else second.dispatch(setVibrate(false));
    await until(() => restart.mock.calls.length);
    second.dispatch(setVibrate(true));
    await written();
    expect((await stored()).token).toBeUndefined();
  },
);

test('a sign-out that could not be written is written with the next change', async () => {
  const { dispatch } = await openTab(signIn());
  const refuse = jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  dispatch(authActions.logOut());
  await written();
  expect((await stored()).token).toBeDefined();
  refuse.mockRestore();
  dispatch(setVibrate(false));
  await written();
  expect(await stored()).toMatchObject({ vibrate: false });
  expect((await stored()).token).toBeUndefined();
});

test('both tabs receive the changes of either one, including a renewed token', async () => {
  const first = await openTab(signIn());
  const second = await openTab();
  const token = cloud.signIn(cloud.anna);
  first.dispatch({ type: 'SET_LANGUAGE', payload: 'vi' });
  first.dispatch(authActions.refreshToken(token));
  await written();
  second.dispatch(setVibrate(false));
  await written();
  first.hear();
  await until(() => !first.config().vibrate);
  for (const { config } of [first, second])
    expect(config()).toMatchObject({ language: 'vi', vibrate: false, token });
  expect(commonStrings.cancel).toBe('Huỷ');
  expect(restart).not.toHaveBeenCalled();

  const document = await AsyncStorage.getItem(DOCUMENT);
  for (const { hear } of [second, first]) {
    hear();
    await written();
  }
  expect(await AsyncStorage.getItem(DOCUMENT)).toBe(document);
});

test.each([
  [
    'the demo user',
    [authActions.loginSuccess({ token: demoToken, data: { phonenumber: '1', password: '1' } })],
  ],
  ['a user without "Remember me"', [rememberAccount(false), signIn(cloud.ben)]],
])('%s in one tab stays signed in while another tab signs in and out', async (_who, enter) => {
  const other = await openTab();
  const own = await openTab(...enter);
  const { token } = own.config();
  other.hear();
  await written();
  expect(other.config().token).toBeUndefined();
  for (const action of [signIn(), setVibrate(false), authActions.logOut()]) {
    other.dispatch(action);
    await written();
    own.hear();
    await written();
  }
  expect(own.config()).toMatchObject({ token, vibrate: false });
  expect(restart).not.toHaveBeenCalled();
});

test.each([
  [
    'the demo user',
    [authActions.loginSuccess({ token: demoToken, data: { phonenumber: '1', password: '1' } })],
  ],
  ['a user without "Remember me"', [rememberAccount(false), signIn(cloud.ben)]],
])('whatever %s does in one tab, the next start restores the remembered user', async (_who, enter) => {
  const passing = await openTab(...enter);
  const remembered = await openTab(rememberAccount(true), signIn());
  const change = async (action: AppAction) => {
    passing.dispatch(action);
    await written();
    remembered.hear();
    await written();
    remembered.dispatch(setVibrate(!remembered.config().vibrate));
    await written();
    passing.hear();
    await written();
  };
  await change({ type: 'SET_LANGUAGE', payload: 'vi' });
  await change(enter.at(-1) as AppAction);
  await change(authActions.logOut());
  expect(passing.config().token).toBeUndefined();
  expect(restart).not.toHaveBeenCalled();
  const { token, user } = remembered.config();
  expect(user).toMatchObject({ email: cloud.anna.email, password: cloud.anna.password });
  expect((await openTab()).config()).toMatchObject({ language: 'vi', autoLogin: true, token, user });
});

test('a reloaded tab opens its own home again', async () => {
  const homes = [95, 96].map((id) => ({ id, name: `Home ${id}` }));
  const first = await openTab(signIn(), getListHomeSuccess(homes), selectHome(homes[0]));
  const ofFirst = mockOwn.text;
  const second = await openTab(selectHome(homes[1]));
  expect([first, second].map(({ config }) => config().current_home_id)).toEqual([95, 96]);
  mockOwn.text = ofFirst;
  expect((await openTab()).config().current_home_id).toBe(95);
  mockOwn.text = 'of a home that is gone';
  expect((await openTab()).config().current_home_id).toBe(95);
});
