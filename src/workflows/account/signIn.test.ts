/*
 * Follows a session in a running app through sign-in, restart, expiry and sign-out, against a
 * simulated cloud. A restart is a `close` followed by another `phone.start()`, and only stored
 * state and module-level values pass from one run to the next, so tests wait for the storage
 * before closing if the next run depends on it. `screens` is the stack of open screens with the
 * current one last. Answers held back with `hold` let a test place a sign-out between a request
 * and its response.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Account } from '@tests/peers/fakeCloud';
import { type Answer, createRefusal, ok } from '@tests/peers/peer';
import { type RunningApp, setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { sampleDevice } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import { connection } from '@/connection';
import { demoSettings } from '@/demo/demoSettings';
import { push } from '@/platform/phone/push';
import { updates } from '@/platform/updates';
import * as authActions from '@/store/actions/authActions';
import { rememberAccount, setFirstInstall, setLanguage } from '@/store/actions/configActions';
import * as homeActions from '@/store/actions/homeActions';
import { addUserIdDevice } from '@/store/actions/pushActions';
import { actionTypes } from '@/store/actionTypes';
import type { AppAction } from '@/store/appAction';
import { launchSettings } from '@/store/launchSettings';
import { commonStrings, setStringsLanguage } from '@/strings';

const phone = setUpPhoneWithCloud();
const anna = { email: 'anna@example.com', password: 'anna-secret' };

test('signs in, opens a home, returns to it after a restart, and signs out', async () => {
  const first = await phone.signIn();
  expect(first.screens.at(-1)).toBe('tabbar');
  expect(first.screen.isLoading).toBe(false);
  // Both the home's devices and the notifications have to load after the sign-in before the
  // restart is tried.
  await waitUntil(() => first.state().homeConfig.devices.length && first.state().notifi.notifi.data.length);
  first.dispatch(setLanguage('vi'));
  await phone.waitUntilStored();
  first.close();

  // The strings belong to a module and outlive the closed app. Switching them back to English
  // proves that the second run restores Vietnamese from the storage.
  setStringsLanguage('en');
  // With the list of homes held back, the second run can open the last home only from what was
  // stored.
  const release = phone.cloud.hold('/home/list-by-user');
  const second = await phone.start();
  await waitUntil(() => second.screens.at(-1) === 'tabbar');
  expect(second.screens).toEqual(['loadingInitial', 'tabbar']);
  expect(commonStrings.notification).toBe('Thông báo');
  // The hub goes offline at the cloud while the request waits. The store has to take over this
  // newer value after the release, although the home is already open.
  phone.cloud.home.config.hcs[0].is_connect = 0;
  release();
  await waitUntil(() => second.state().listHome[0].hcs?.[0].is_connect === 0);

  second.dispatch(authActions.logOut());
  // Joining the stack compares all of it, so this also checks that no screen of the old session
  // remains underneath.
  await waitUntil(() => second.screens.join() === 'loadingInitial,login');
  await phone.waitUntilStored();
  // The sign-out has to reach the storage too, or the next start would still know the user's home.
  expect(await AsyncStorage.getItem('configReducer')).not.toContain('Sample home');
});

// Without an answer of its own, the first case relies on the cloud's password check. The other two
// replace the response to the correct or wrong password alike.
test.each<[string, Answer | undefined, string]>([
  ['a wrong password', undefined, 'Incorrect password'],
  ['an unreadable response', '<html>', 'Network request failed'],
  ['a response without data', { success: true, statusCode: 200 }, 'Network request failed'],
])('shows one error when the sign-in fails because of %s', async (_case, answer, message) => {
  const app = await phone.start();
  if (answer) phone.cloud.answer('/site/login', answer);
  app.dispatch(authActions.loginAction({ email: anna.email, password: 'wrong' }));
  // The overlay is expected right after the dispatch, before any response can arrive.
  expect(app.screen.isLoading).toBe(true);
  await waitUntil(() => app.banners.length);
  // Comparing the whole array makes a second banner for the same failure fail the test.
  expect(app.banners).toEqual([{ title: message, type: 'error', autoHide: true }]);
  expect(app.screen.isLoading).toBe(false);
  expect(app.state().authen.loginSuccess).toBe(false);
});

test('a sign-in status of 555 is an error only as a number, not as a string', async () => {
  const app = await phone.start();
  const signIn = (statusCode: unknown) => {
    // `statusCode` comes after the spread, so it replaces the status that `createRefusal` set.
    phone.cloud.answer('/site/login', { ...createRefusal(0, 'Not verified'), statusCode });
    return new Promise<unknown>((callbackLogin) => {
      app.dispatch(authActions.loginAction({ ...anna, callbackLogin }));
    });
  };
  // For the string, the callback runs and no banner appears.
  await signIn('555');
  expect(app).toMatchObject({ banners: [], screen: { isLoading: false } });
  // For the number, the test waits for the banner and doesn't depend on the callback being called.
  void signIn(555);
  await waitUntil(() => app.banners.length);
});

test('starts with the intro after installation, and with the sign-in if the user isn’t remembered', async () => {
  // The spy can still hold calls from earlier tests. Clearing it makes the wait below react only
  // to this test's sign-out.
  const setSubscription = jest.spyOn(push, 'setSubscription').mockClear();
  const first = await phone.signIn();
  // The user is signed in when "Remember me" is switched off, so the token is still there at the
  // next start and has to be removed by it.
  first.dispatch(rememberAccount(false));
  await phone.waitUntilStored();
  first.close();

  const second = await phone.start();
  await waitUntil(() => second.screens.join() === 'loadingInitial,login' && !second.state().config.token);
  // Waits for the last step of the sign-out, which would otherwise disturb the next run.
  await waitUntil(() => setSubscription.mock.calls.some(([isOn]) => !isOn));
  // The flag is stored in the second run and takes effect in the third, which then opens the intro
  // instead of the sign-in screen.
  second.dispatch(setFirstInstall(true));
  await phone.waitUntilStored();
  second.close();

  const third = await phone.start();
  await waitUntil(() => third.screens.at(-1) === 'appIntro');
});

test.each([
  ['the demo user', demoSettings, 'demo_homeid'],
  ['a user without "Remember me"', anna, 95],
])('an automatic restart returns to the session of %s', async (_who, account, home) => {
  const first = await phone.start();
  // Neither case is remembered, so an ordinary start would end at the sign-in screen, as the third
  // run shows.
  first.dispatch(rememberAccount(false));
  // The mode is set before the sign-in, so that the demo account's request is handled in demo
  // mode.
  connection.setDemoMode(account === demoSettings);
  first.dispatch(authActions.loginAction(account));
  await waitUntil(() => first.screens.at(-1) === 'listHome');
  first.dispatch(homeActions.selectHome(first.state().listHome[0]));
  await phone.waitUntilStored();
  // Hands the user from `updates` to the next run, as an automatic restart does. The second run
  // then goes straight to the home.
  launchSettings.user = updates.user ?? null;
  first.close();

  const second = await phone.start();
  await waitUntil(() => second.state().homeConfig.devices.length);
  expect(second.screens).toEqual(['loadingInitial', 'tabbar']);
  expect(second.state().config.current_home_id).toBe(home);
  // Without this value the third start is an ordinary one, and the session isn't resumed.
  launchSettings.user = null;
  second.close();

  const third = await phone.start();
  await waitUntil(() => third.screens.join() === 'loadingInitial,login');
});

// Live updates have to work after each way into a home: a first sign-in, a second one in the same
// run, a restart, and a change of account. Each step calls `showsChanges`, which changes the lamp
// at the cloud and waits for the store to follow.
test.each([true, false])(
  'device states update live after a sign-in with "Remember me" set to %s',
  async (isRemembered) => {
    const { lamp } = sampleDevice;
    const showsChanges = async (app: RunningApp) => {
      // The result is undefined until the lamp's states have loaded, which differs from a lamp
      // that is off.
      const isOn = () => app.state().homeStatus.devices[lamp]?.states?.OnOff.on;
      // A change made before the states and the socket server are known could be missed, or be
      // hidden by the first load.
      await waitUntil(() => isOn() !== undefined && app.state().homeStatus.socket_server);
      await phone.cloud.settle();
      // The target is the opposite of the current state, because earlier rounds have already
      // switched the lamp. Waiting for a fixed value could succeed without any update.
      const nextState = !isOn();
      phone.cloud.home.change(lamp, { OnOff: { on: nextState } });
      await waitUntil(() => isOn() === nextState);
    };
    const enter = async (app: RunningApp, { email, password }: Account) => {
      app.dispatch(authActions.loginAction({ email, password }));
      await waitUntil(() => app.screens.at(-1) === 'listHome');
      app.dispatch(homeActions.selectHome(app.state().listHome[0]));
      await showsChanges(app);
    };
    const leave = async (app: RunningApp) => {
      app.dispatch(authActions.logOut());
      await waitUntil(() => app.screens.at(-1) === 'login');
    };

    const first = await phone.start();
    await waitUntil(() => first.screens.at(-1) === 'login');
    first.dispatch(rememberAccount(isRemembered));
    await enter(first, phone.cloud.anna);
    await leave(first);
    // The second sign-in in the same run has to bring the updates back after the sign-out ended
    // them.
    await enter(first, phone.cloud.anna);
    await phone.waitUntilStored();
    first.close();

    const second = await phone.start();
    // A remembered user gets back into the home without signing in. The other user has to go
    // through the sign-in screen again.
    if (isRemembered) await showsChanges(second);
    else {
      await waitUntil(() => second.screens.at(-1) === 'login');
      await enter(second, phone.cloud.anna);
    }
    await leave(second);
    // Another account follows and then the first one again, so nothing kept from the previous user
    // may block the updates.
    await enter(second, phone.cloud.ben);
    await leave(second);
    await enter(second, phone.cloud.anna);
  },
);

// A readable refusal keeps the user signed in on the empty list and shows the cloud's own message.
// An unreadable answer leads back to the sign-in screen.
test.each<[string, Answer, string[]]>([
  ['listHome', createRefusal(500, 'Busy'), ['Busy']],
  ['login', '<html>', ['Network request failed']],
])('opens the screen "%s" when the list of homes can’t be loaded', async (screen, answer, titles) => {
  phone.cloud.answer('/home/list-by-user', answer);
  const app = await phone.start();
  app.dispatch(authActions.loginAction(anna));
  // The error flag is checked together with the screen, because "login" is also the screen from
  // which the sign-in started.
  await waitUntil(() => app.state().homeStatus.errorGetListHome && app.screens.at(-1) === screen);
  expect(app.banners.map(({ title }) => title)).toEqual(titles);
  expect(app.screen.isLoading).toBe(false);
});

test('a dialog signs the user out when the session has been ended elsewhere', async () => {
  const app = await phone.signIn();
  phone.cloud.revokeTokens();
  // Any request would do here. The session counts as ended only when the cloud rejects one.
  app.dispatch(authActions.getUserInfo());
  await waitUntil(() => app.screen.dialog);
  expect(app.screen.dialog?.message).toBe(commonStrings.tokenExpired);
  const { dispatch } = app;
  // OK dispatches the sign-out, which clears `loginSuccess`. The second expiry right after it
  // therefore finds nobody signed in and opens no new dialog.
  app.press('OK');
  // A second request has failed, too, because the session has ended.
  dispatch({ type: actionTypes.TOKEN_EXPIRED, payload: dispatch });
  await waitUntil(() => app.screens.at(-1) === 'login');
  expect(app.screen.dialog).toBeUndefined();
  // The same holds for a changed password that is reported when the sign-in screen is already
  // open.
  dispatch({ type: actionTypes.ON_SYSTEM_USER_CHANGE_PASSWORD, payload: dispatch });
  expect(app.screen.dialog).toBeUndefined();
});

test('responses that arrive after the sign-out are discarded', async () => {
  const app = await phone.signIn();
  const home = { ...app.state().listHome[0], hc_auto_ota: 0 };
  app.dispatch({ type: 'REFRESH_LIST_HOME_SUCCESS', payload: [home] });
  // Each row names a path, the answer to hold back there, and the action that sends the request.
  const late: [path: string, answer: Answer, action: AppAction][] = [
    ['/customer/info', ok({ name: 'Anna' }), authActions.getUserInfo()],
    [
      '/customer/update-profile',
      ok(),
      authActions.userUpdateProfile({ data: { name: 'Ann' }, needConfirm: false }),
    ],
    [
      '/customer/update-profile-confirm',
      ok(),
      authActions.userUpdateProfileConfirm({ data: { verify_code: '1' }, dataUpdate: { email: 'ann@b.co' } }),
    ],
    ['/customer-map-device/add-token', ok(), addUserIdDevice({ userId: 'phone-1' })],
    ['/home/add-home', ok({ id: 97 }), homeActions.addHome({ name: 'Cabin' })],
    ['/home/edit-home', ok(), homeActions.editHome({ data: { id: 95 }, opened: home })],
    ['/mac/get-latest-firmware-version', ok({ id: 5 }), homeActions.selectHome(home)],
    ['/home/list-by-user', ok([home]), { type: actionTypes.REFRESH_LIST_HOME }],
  ];
  const release: (() => void)[] = [];
  for (const [path, answer, action] of late) {
    release.push(phone.cloud.hold(path, answer));
    // Some paths were already requested during the sign-in. The wait therefore looks for a request
    // beyond this count, so that every answer is really pending at the sign-out.
    const asked = phone.cloud.sentTo(path).length;
    app.dispatch(action);
    await waitUntil(() => phone.cloud.sentTo(path).length > asked);
  }
  app.dispatch(authActions.logOut());
  // The state is recorded after the sign-out but before the first release, so any later difference
  // comes from a late response. The home with the id 97, for example, must not turn up in
  // `listHome`.
  const { config, listHome, ota } = app.state();
  for (const answer of release) answer();
  await waitUntil(() => app.screens.at(-1) === 'login');
  // Reaching the sign-in screen doesn't mean that all the late responses have arrived, so the test
  // lets the cloud settle before comparing.
  await phone.cloud.settle();
  expect(app.state()).toMatchObject({ config, listHome, ota });
  expect(app.state().showLog.logData.join()).not.toContain(home.name);
  expect(app.banners).toEqual([]);
});

test('signing out while the homes are loading doesn’t disturb the next sign-in', async () => {
  const app = await phone.start();
  const release = phone.cloud.hold('/home/list-by-user');
  const releaseProfile = phone.cloud.hold('/customer/info');
  app.dispatch(authActions.loginAction(anna));
  // The sign-out has to happen while the list is being requested. Signing out earlier would leave
  // no response to arrive late.
  await waitUntil(() => phone.cloud.requests.some(({ path }) => path === '/home/list-by-user'));
  app.dispatch(authActions.logOut());
  // The old list arrives after the sign-out and must neither open a screen nor affect the second
  // sign-in.
  release();
  await waitUntil(() => app.screens.at(-1) === 'login');
  app.dispatch(authActions.loginAction(anna));
  await waitUntil(() => app.screens.at(-1) === 'listHome');
  // The profile is released only after the second sign-in, which has to receive its name without a
  // dialog from the first session.
  releaseProfile();
  await waitUntil(() => app.state().config.userInfo.name);
  expect(app.screen.dialog).toBeUndefined();
});

test('no dialog appears when the session expires during the sign-out', async () => {
  const app = await phone.signIn();
  const { dispatch } = app;
  // `logOut` waits 100 ms before it leaves the screen, so the expiry arrives while a signed-in
  // screen is still open. Only the check of `loginSuccess` keeps the dialog away.
  dispatch(authActions.logOut());
  dispatch({ type: actionTypes.TOKEN_EXPIRED, payload: dispatch });
  expect(app.screen.dialog).toBeUndefined();
  await waitUntil(() => app.screens.at(-1) === 'login');
});

test('opens the list of homes when the last home can’t be opened at the start', async () => {
  const first = await phone.signIn();
  await phone.waitUntilStored();
  first.close();
  const second = await phone.start();
  // Store subscribers run inside `dispatch`, so this error reaches the code that selects the home.
  // The start has to continue with the list instead of stopping at the loading screen.
  second.store.subscribe(() => {
    if (second.state().homeStatus.current_home_id === 95) throw new Error('Broken home');
  });
  await waitUntil(() => second.screens.at(-1) === 'listHome');
});

test('notifications are loaded once a home is chosen', async () => {
  const app = await phone.signIn();
  // `signIn` also opens a home, so the test only has to wait for the first page.
  await waitUntil(() => app.state().notifi.notifi.data.length);
});

test('an app that was closed in demo mode doesn’t connect to the cloud at its next start', async () => {
  const first = await phone.start();
  // Storing the demo token alone is enough to leave the state of an app closed in demo mode. No
  // sign-in is needed.
  first.dispatch({ type: 'SET_TOKEN', payload: demoSettings.token });
  await phone.waitUntilStored();
  first.close();
  // The spy has to be in place before the second start, or it would miss a connection opened
  // during it.
  const open = jest.spyOn(connection, 'connectSocket');
  const second = await phone.start();
  // A state change while the demo token is still present must not open the connection either.
  second.dispatch(setLanguage('en'));
  expect(second.state().config.token).toBe(demoSettings.token);
  expect(open).not.toHaveBeenCalled();
  await waitUntil(() => second.screens.join() === 'loadingInitial,login' && !second.state().config.token);
  // The start drops the demo session but keeps the user's choice to be remembered.
  expect(second.state().config.autoLogin).toBe(true);
});
