/*
 * Checks how several browser tabs share one stored configuration, with each tab played by a store
 * of its own on the same storage. A test dispatches in one tab, waits for the write, and calls
 * `notify` on another tab to let it see the change. It then looks at the states, the stored
 * document and whether a restart was requested. Order matters throughout: a tab that hasn't been
 * notified yet may write over what another has just stored, and several tests provoke exactly
 * that.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { waitUntil } from '@tests/peers/waitUntil';
import { updates } from '@/platform/updates';
import { commonStrings, setStringsLanguage } from '@/strings';
import * as authActions from './actions/authActions';
import { rememberAccount, setVibrate } from './actions/configActions';
import { getListHomeSuccess, selectHome } from './actions/homeActions';
import type { AppAction } from './appAction';
import { configureStore } from './configureStore';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`. The factory reads them inside functions, which run after these lines
 * have set them.
 */
const mockListeners: (() => void)[] = [];
/**
 * One slot for all tabs of a test, so the last tab to save wins. A test that needs the text of a
 * certain tab has to copy it before opening the next one.
 */
const mockOwn = { text: null as string | null };
jest.mock('@/platform/storage/browserTabs', () => ({
  browserTabs: {
    isStorageShared: true,
    onWritten: (_key: string, listener: () => void) => mockListeners.push(listener),
    saveForThisTab: (text: string) => {
      mockOwn.text = text;
    },
    readForThisTab: () => mockOwn.text,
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

/**
 * Made by hand instead of by the fake cloud: the middle part carries the claims as base64url JSON,
 * with "demo" as the issuer.
 */
const demoToken = `e30.${Buffer.from('{"iss":"demo"}').toString('base64url')}.x`;

/**
 * Opens a tab, which is a separate store on the shared storage. It notices what other tabs write only when the test
 * calls `notify`.
 */
async function openTab(...before: AppAction[]) {
  const store = await new Promise<ReturnType<typeof configureStore>>((resolve) => {
    // The callback reads `created`, so it must not run before `configureStore` has returned.
    const created = configureStore(
      function* () {},
      () => resolve(created),
    );
  });
  // Takes the listener registered last, which belongs to the store just created. Tabs must
  // therefore be opened one after another, not in parallel.
  const notify = mockListeners.at(-1) as () => void;
  for (const action of before) store.dispatch(action);
  await waitUntilWritten();
  return { dispatch: store.dispatch, config: () => store.getState().config, notify };
}

/**
 * A fixed pause in real time, as the tests get no signal when a write is done.
 */
const waitUntilWritten = () => new Promise((resolve) => setTimeout(resolve, 30));
const readStored = async () => JSON.parse((await AsyncStorage.getItem(DOCUMENT)) ?? '{}');

beforeEach(async () => {
  await AsyncStorage.clear();
  mockOwn.text = null;
  restart.mockClear();
});
afterAll(() => setStringsLanguage('en'));

test.each(['is notified of the sign-out', 'writes a setting before it is notified'])(
  'after a sign-out in one tab, the other tab restarts when it %s',
  async (when) => {
    const first = await openTab(signIn());
    // Dispatches no sign-in: its token can only come from the stored document.
    const second = await openTab();
    expect(second.config().token).toBe(first.config().token);
    first.dispatch(authActions.logOut());
    await waitUntilWritten();
    if (when === 'is notified of the sign-out') second.notify();
    else second.dispatch(setVibrate(false));
    await waitUntil(() => restart.mock.calls.length);
    // The mocked restart doesn't end the tab, so it can still write. That write must not bring the
    // token back.
    second.dispatch(setVibrate(true));
    await waitUntilWritten();
    expect((await readStored()).token).toBeUndefined();
  },
);

test('a sign-out that could not be stored is stored with the next change', async () => {
  const { dispatch } = await openTab(signIn());
  // Only the next write fails, so the stored document still has the token after the sign-out.
  const refuse = jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  dispatch(authActions.logOut());
  await waitUntilWritten();
  expect((await readStored()).token).toBeDefined();
  refuse.mockRestore();
  dispatch(setVibrate(false));
  await waitUntilWritten();
  expect(await readStored()).toMatchObject({ vibrate: false });
  expect((await readStored()).token).toBeUndefined();
});

test('a change in one tab also applies in the other tab', async () => {
  const first = await openTab(signIn());
  const second = await openTab();
  const token = cloud.signIn(cloud.anna);
  first.dispatch({ type: 'SET_LANGUAGE', payload: 'vi' });
  first.dispatch(authActions.refreshToken(token));
  await waitUntilWritten();
  // The second tab hasn't been notified of the new language and token. Its write must keep them,
  // and it has to take them over itself, since it is expected to have them below without a call of
  // `notify`.
  second.dispatch(setVibrate(false));
  await waitUntilWritten();
  first.notify();
  await waitUntil(() => !first.config().vibrate);
  for (const { config } of [first, second])
    expect(config()).toMatchObject({ language: 'vi', vibrate: false, token });
  expect(commonStrings.cancel).toBe('Huỷ');
  expect(restart).not.toHaveBeenCalled();

  // Being notified without news must leave the document as it is, down to the order of its keys.
  // Otherwise two tabs could keep answering each other's writes.
  const document = await AsyncStorage.getItem(DOCUMENT);
  for (const { notify } of [second, first]) {
    notify();
    await waitUntilWritten();
  }
  expect(await AsyncStorage.getItem(DOCUMENT)).toBe(document);
});

test.each([
  [
    'the demo user',
    [authActions.loginSuccess({ token: demoToken, data: { phonenumber: '1', password: '1' } })],
  ],
  ['a user without "Remember me"', [rememberAccount(false), signIn(cloud.ben)]],
])('%s stays signed in while another tab signs in and out', async (_who, signInActions) => {
  const other = await openTab();
  const own = await openTab(...signInActions);
  const { token } = own.config();
  other.notify();
  await waitUntilWritten();
  // A session that isn't remembered stays in its own tab and doesn't sign in the other one.
  expect(other.config().token).toBeUndefined();
  for (const action of [signIn(), setVibrate(false), authActions.logOut()]) {
    other.dispatch(action);
    await waitUntilWritten();
    own.notify();
    await waitUntilWritten();
  }
  // The setting from the other tab arrives, but its sign-in and sign-out don't touch this session.
  expect(own.config()).toMatchObject({ token, vibrate: false });
  expect(restart).not.toHaveBeenCalled();
});

test.each([
  [
    'the demo user',
    [authActions.loginSuccess({ token: demoToken, data: { phonenumber: '1', password: '1' } })],
  ],
  ['a user without "Remember me"', [rememberAccount(false), signIn(cloud.ben)]],
])(
  'the next start restores the remembered user after %s has used another tab',
  async (_who, signInActions) => {
    const temporary = await openTab(...signInActions);
    // Turns "Remember me" on explicitly, because the tab before may have turned it off.
    const remembered = await openTab(rememberAccount(true), signIn());
    // Passes a change to the remembered tab and back, with a write by both. Toggling `vibrate`
    // makes sure that the second write has something to store.
    const change = async (action: AppAction) => {
      temporary.dispatch(action);
      await waitUntilWritten();
      remembered.notify();
      await waitUntilWritten();
      remembered.dispatch(setVibrate(!remembered.config().vibrate));
      await waitUntilWritten();
      temporary.notify();
      await waitUntilWritten();
    };
    await change({ type: 'SET_LANGUAGE', payload: 'vi' });
    // The sign-in has to be the last action of each list in the table, since it is picked by
    // position here.
    await change(signInActions.at(-1) as AppAction);
    await change(authActions.logOut());
    expect(temporary.config().token).toBeUndefined();
    expect(restart).not.toHaveBeenCalled();
    const { token, user } = remembered.config();
    expect(user).toMatchObject({ email: cloud.anna.email, password: cloud.anna.password });
    // A newly opened tab gets the remembered user, but also the language that was chosen in the
    // temporary session.
    expect((await openTab()).config()).toMatchObject({ language: 'vi', autoLogin: true, token, user });
  },
);

test('a browser tab opens its own home again after a reload', async () => {
  const homes = [95, 96].map((id) => ({ id, name: `Home ${id}` }));
  const first = await openTab(signIn(), getListHomeSuccess(homes), selectHome(homes[0]));
  // Copied now, because the second tab overwrites the slot when it selects home 96.
  const firstTabsHome = mockOwn.text;
  const second = await openTab(selectHome(homes[1]));
  expect([first, second].map(({ config }) => config().current_home_id)).toEqual([95, 96]);
  // Puts the first tab's text back, as a browser keeps it through a reload, so that the new store
  // starts as that tab.
  mockOwn.text = firstTabsHome;
  expect((await openTab()).config().current_home_id).toBe(95);
  // A text that fits no home must not leave the tab without one: it still opens 95.
  mockOwn.text = 'of a home that is gone';
  expect((await openTab()).config().current_home_id).toBe(95);
});
