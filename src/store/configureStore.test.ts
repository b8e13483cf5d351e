import AsyncStorage from '@react-native-async-storage/async-storage';
import { takeEvery } from 'redux-saga/effects';
import { actionTypes } from './actionTypes';
import type { AppAction } from './appAction';
import { configureStore } from './configureStore';

const DOCUMENT = 'configReducer';

/**
 * Starts the app once, and dispatches `beforeRestore` before the settings are restored. Returns the store and all
 * actions that workflows receive, including the one that restores the settings.
 */
async function start(beforeRestore: AppAction[] = []) {
  const received: AppAction[] = [];
  const record = (action: AppAction) => void received.push(action);
  let store!: ReturnType<typeof configureStore>;
  await new Promise<void>((resolve) => {
    store = configureStore(function* () {
      yield takeEvery('*', record);
    }, resolve);
    for (const action of beforeRestore) store.dispatch(action);
  });
  return { store, received, config: () => store.getState().config };
}

const waitUntilWritten = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(() => AsyncStorage.clear());

test.each([undefined, '{"language":', '5'])(
  'starts from the defaults when %s is stored',
  async (document) => {
    if (document) await AsyncStorage.setItem(DOCUMENT, document);
    const { received, config } = await start();
    expect(received).toEqual([{ type: 'persist/REHYDRATE', payload: undefined }]);
    expect(config()).toMatchObject({ language: 'en', user: { password: '' } });
  },
);

test('a stored setting of the wrong type is replaced by its default', async () => {
  const stored = {
    language: 'vi',
    vibrate: 'yes',
    homes: [null, {}, { id: 7, hcs: 5 }],
    customTheme: null,
    displayType: [],
    user: { email: { a: 1 }, phonenumber: 5 },
    userInfo: 'Anna',
    token: {},
  };
  await AsyncStorage.setItem(DOCUMENT, JSON.stringify(stored));
  const { language, vibrate, homes, customTheme, displayType, user, userInfo, token } = (
    await start()
  ).config();
  expect({ language, vibrate, homes, customTheme, displayType, user, userInfo, token }).toEqual({
    language: 'vi',
    vibrate: true,
    homes: [{ id: 7, name: '' }],
    customTheme: { brightness: 60 },
    displayType: { fontSizeType: 'Normal', iconSizeType: 'Normal' },
    user: { username: '', phonenumber: '', password: '' },
    userInfo: {},
    token: undefined,
  });
  await AsyncStorage.setItem(DOCUMENT, JSON.stringify({ language: 'vi', homes: null }));
  expect((await start()).config()).toMatchObject({ language: 'vi', homes: [] });
});

test('stores secrets only in encrypted form', async () => {
  const { store } = await start();
  const data = { email: 'a@b.vn', phonenumber: '', password: 'SECRET-1' };
  store.dispatch({ type: actionTypes.LOGIN_SUCCESS, payload: { data, token: 'SECRET-2' } });
  store.dispatch({ type: actionTypes.GET_USER_INFOR_SUCCESS, payload: { id: 1, pin_code: 'SECRET-3' } });
  const homes = [{ id: 7, token_key: 'SECRET-4' }, { id: 8 }];
  store.dispatch({ type: actionTypes.GET_LIST_HOME_SUCCESS, payload: homes });
  await waitUntilWritten();
  store.dispatch({ type: actionTypes.SET_LANGUAGE, payload: 'vi' });
  await waitUntilWritten();
  const document = await AsyncStorage.getItem(DOCUMENT);
  expect(document).toContain('a@b.vn');
  expect(document).not.toContain('SECRET');

  const next = await start([{ type: actionTypes.SET_VIBRATE, payload: false }]);
  expect(next.config()).toEqual({ ...store.getState().config, vibrate: false });
  expect(next.received.at(-1)).toMatchObject({ payload: { user: { password: 'SECRET-1' } } });

  next.store.dispatch({ type: actionTypes.LOGOUT });
  await waitUntilWritten();
  expect((await start()).config()).toMatchObject({
    language: 'vi',
    user: { password: '' },
    token: undefined,
  });
});

describe('when the storage cannot be read', () => {
  const token = () => AsyncStorage.getItem(DOCUMENT).then((text) => JSON.parse(text ?? '{}').token);
  const signIn = (email: string) => ({
    type: actionTypes.LOGIN_SUCCESS,
    payload: { data: { email, phonenumber: '', password: 'p' }, token: `token of ${email}` },
  });
  const breakStorage = (fails: (key: string) => boolean) => {
    const read = AsyncStorage.getItem;
    return jest.spyOn(AsyncStorage, 'getItem').mockImplementation(async (key) => {
      if (fails(key)) throw new Error('locked');
      return read(key);
    });
  };
  beforeEach(async () => {
    const { store } = await start();
    store.dispatch(signIn('a@b.vn') as never);
    await waitUntilWritten();
  });
  afterEach(() => jest.restoreAllMocks());

  test('restores the settings after a short retry', async () => {
    let failures = 2;
    breakStorage(() => failures-- > 0);
    expect((await start()).config().token).toBe('token of a@b.vn');
  });

  test('does not overwrite the stored settings', async () => {
    const stored = await token();
    const locked = breakStorage(() => true);
    const { store, config } = await start();
    expect([config().token, await token().catch(() => 'locked')]).toEqual([undefined, 'locked']);
    locked.mockRestore();
    await waitUntilWritten();
    expect(await token()).toBe(stored);
    store.dispatch({ type: actionTypes.SET_VIBRATE, payload: false });
    await waitUntilWritten();
    expect(config()).toMatchObject({ token: 'token of a@b.vn', vibrate: false, user: { password: 'p' } });
  });
});
