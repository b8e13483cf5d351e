/*
 * Plays sequences of actions through the settings reducer and checks the state at the end. The
 * first group covers what a sign-in stores and what a sign-out must remove or keep. A table then
 * covers single settings, each with its own start state, and the last tests cover the cycle of
 * tile sizes and a choice that changes nothing.
 */
import { setStringsLanguage } from '@/strings';
import * as authActions from '../actions/authActions';
import * as configActions from '../actions/configActions';
import * as homeActions from '../actions/homeActions';
import { firebaseConfigLogChange } from '../actions/logActions';
import * as pushActions from '../actions/pushActions';
import type { AppAction } from '../appAction';
import { type ConfigState, configInitial, configReducer } from './config';

/**
 * Applies the actions in order, starting from the initial settings with `start` laid over them.
 * Each state is frozen before the reducer gets it, so assigning to one of its fields throws
 * instead of passing unnoticed. The freeze is shallow and doesn't cover nested objects.
 */
const run = (actions: AppAction[], start: Partial<ConfigState> = {}) =>
  actions.reduce<ConfigState>((state, action) => configReducer(Object.freeze(state), action), {
    ...configInitial,
    ...start,
  });

afterEach(() => setStringsLanguage('en'));

describe('sign-in and sign-out', () => {
  const data = { phonenumber: '+15550100', email: 'a@b.co', password: 'pw' };

  test('a sign-in stores the account and the new token', () => {
    const { user, token } = run([authActions.loginSuccess({ token: 'new', data })], { token: 'old' });
    expect({ user, token }).toEqual({ user: { ...data, username: '' }, token: 'new' });
  });

  test('a sign-in without "Remember me" stores only the password', () => {
    // The setting has to be changed before the sign-in, because the reducer looks at `autoLogin`
    // while it stores the account. This sign-in brings no token, so the old one stays.
    const { user, token } = run([configActions.rememberAccount(false), authActions.loginSuccess({ data })], {
      token: 'old',
    });
    expect({ user, token }).toEqual({
      user: { username: '', phonenumber: '', email: '', password: 'pw' },
      token: 'old',
    });
  });

  test('a sign-out removes the account but keeps the settings', () => {
    const settings = [configActions.setTheme('light-theme'), configActions.setVibrate(false)];
    const signedOut = run([
      ...settings,
      authActions.loginSuccess({ token: 'new', data }),
      homeActions.getListHomeSuccess([{ id: 1 }]),
      homeActions.selectHome({ id: 1 }),
      authActions.getUserInfoSuccess({ id: 7 }),
      authActions.logOut(),
    ]);
    // The expected state comes from the settings alone, so whatever the account, its homes or the
    // selected home leave behind makes the comparison fail.
    expect(signedOut).toEqual(run(settings));
    // `toEqual` treats a field that is `undefined` like a missing one, so the absence of `email`
    // needs its own check.
    expect(signedOut.user).not.toHaveProperty('email');
  });

  test('after a sign-out, the next account can register this phone for alarms again', () => {
    // The first action brings only the phone's id and the second only the token; each keeps the
    // value that the other one stored.
    const { notificationDevice } = run([
      pushActions.addUserIdDevice({ userId: 'phone' }),
      pushActions.addUserIdDeviceSuccess({ token: 'phone' }),
      authActions.logOut(),
    ]);
    // The null token marks the phone as not registered, while its id is kept for the next
    // registration.
    expect(notificationDevice).toEqual({ token: null, userId: 'phone' });
  });
});

// Each row holds a name, the actions, the fields that differ from the initial settings at the
// start, and the fields expected at the end. In the row about the connection type,
// `hadChangeTypeConnect` is still false, so 'auto' is dropped and 'cloud' stays.
test.each<[string, AppAction[], Partial<ConfigState>, Partial<ConfigState>]>([
  [
    '`rememberAccount` without a value toggles the setting',
    [configActions.rememberAccount()],
    {},
    { autoLogin: false },
  ],
  ['notifications can be switched off', [configActions.setNotify(false)], {}, { notify: false }],
  [
    'a selected home is stored by its `homeid` if it has one',
    [homeActions.selectHome({ id: 1, homeid: 2 })],
    {},
    { current_home_id: 2 },
  ],
  [
    'a selected home without a `homeid` is stored by its `id`',
    [homeActions.selectHome({ id: 1 })],
    {},
    { current_home_id: 1 },
  ],
  [
    'the connection type that is set at the start does not replace the stored one',
    [configActions.setTypeConnection('auto')],
    {},
    { typeConnection: 'cloud' },
  ],
  [
    'the remote log configuration is merged into the old one',
    [firebaseConfigLogChange({ number_press: 4 })],
    {},
    { logConfig: { enable: true, number_press: 4, url_server: '' } },
  ],
  [
    'a profile change is not stored before it is confirmed with a code',
    [authActions.userUpdateProfileSuccess({ name: 'New' }, true)],
    { userInfo: { name: 'Old' } },
    { userInfo: { name: 'Old' } },
  ],
  [
    'a confirmed phone number replaces the old one',
    [authActions.userUpdateProfileConfirmSuccess({ phonenumber: '2' })],
    { userInfo: { phone: '1' } },
    { userInfo: { phone: '2', phonenumber: '2' } },
  ],
  [
    'a registration without a push token keeps the old one',
    [{ type: 'ADD_USER_ID_DEVICE', payload: { token: null, userId: 'new' } }],
    { notificationDevice: { token: 'old', userId: 'old' } },
    { notificationDevice: { token: 'old', userId: 'new' } },
  ],
  [
    'a change of permissions clears the current home',
    [{ type: 'user-change-permission' }],
    { current_home_id: 5 },
    { current_home_id: undefined },
  ],
])('%s', (_name, actions, start, expected) => {
  // Only the fields named in the row are compared, so a row says nothing about other settings that
  // its actions may have changed.
  expect(run(actions, start)).toMatchObject(expected);
});

test('the size of the room tiles changes from auto to large, to small and back to auto', () => {
  const change = configActions.changeSettingSortRoom();
  // Each run starts again at 'auto': one change gives 'large', two give 'small' and three lead
  // back to 'auto'.
  const sizes = [1, 2, 3].map((times) => run(Array(times).fill(change)).roomSortBy);
  expect(sizes).toEqual(['large', 'small', 'auto']);
});

test('choosing the same value of a setting again changes nothing', () => {
  expect(run([configActions.setVibrate(true)], configInitial)).toEqual(configInitial);
  // `vibrate` is already true, so the reducer must return the very same object and not an equal
  // copy. It is called directly because `run` copies the initial state, which would hide the
  // difference.
  expect(configReducer(configInitial, configActions.setVibrate(true))).toBe(configInitial);
});
