/*
 * Checks registration and profile changes in a running app whose cloud gives the answers that each
 * test sets. Where an action takes a callback, the test wraps it in a promise and awaits the
 * result. Otherwise it polls the screens, the banners or the store with `waitUntil`. An answer set
 * with a count of 1 serves a single request, which lets a failure be followed by a success.
 */
import { createRefusal, ok } from '@tests/peers/peer';
import { setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { settings } from '@/platform/environment/settings';
import * as authActions from '@/store/actions/authActions';
import { selectHome } from '@/store/actions/homeActions';
import { getListShortcutDevice } from '@/store/selectors/shortcutSelectors';
import { commonStrings } from '@/strings';

const phone = setUpPhoneWithCloud();

test('registers, confirms the code and returns to the sign-in screen', async () => {
  const app = await phone.start();
  await waitUntil(() => app.screens.at(-1) === 'login');
  // The confirmation ends with `navigation.back()`, so a screen has to lie above the sign-in
  // screen for it to leave.
  app.screens.push('register');
  phone.cloud.answer('/site/register', { success: true, statusCode: 201, data: { verify_code: '1234' } });
  const form = { email: 'new@example.com', password: 'secret-1', password_confirm: 'secret-1' };
  const code = await new Promise((onDone) => app.dispatch(authActions.register({ ...form, onDone })));
  expect(code).toBe('1234');
  // The workflow picks the fields it sends, so `onDone` stays out of the request, and so does the
  // phone number, which is undefined here.
  expect(phone.cloud.sentTo('/site/register')).toEqual([form]);

  phone.cloud.answer('/site/register-confirm', createRefusal(309, 'Wrong code'), 1);
  const confirm = (verify_code: string) =>
    app.dispatch(
      authActions.registerConfirmVerifyCode({ email: form.email, verify_code, action_type: 'register' }),
    );
  confirm('0000');
  // A refused code closes the loading overlay but leaves the user on the same screen to try again.
  await waitUntil(() => !app.screen.isLoading);
  expect(app.screens.at(-1)).toBe('register');
  phone.cloud.answer('/site/register-confirm', ok());
  confirm('1234');
  await waitUntil(() => app.screens.at(-1) === 'login');
  expect(app.banners.at(-1)?.title).toBe(commonStrings.createAccountSuccess);
});

test('shows an error when the response to a registration is invalid', async () => {
  const app = await phone.start();
  // The response claims success but has no data. Reading `verify_code` from it throws, and the
  // workflow's `catch` shows the error.
  phone.cloud.answer('/site/register', { success: true, statusCode: 200 });
  app.dispatch(authActions.register({ email: 'a@b.vn', password: 'x', password_confirm: 'x' }));
  await waitUntil(() => app.banners.length);
  expect(app.banners[0]).toMatchObject({ title: 'Network request failed', type: 'error' });
  expect(app.screen.isLoading).toBe(false);
});

test('shows an error when a registration or a first profile is sent without a connection', async () => {
  const app = await phone.start();
  await phone.cloud.goOffline();
  const form = { email: 'a@b.vn', password: 'x', password_confirm: 'x' };
  for (const action of [authActions.register(form), authActions.updateProfileRegister({ data: {} })]) {
    // Emptying the banners before each action ties the single expected banner to that action and
    // not to the previous one.
    app.banners.length = 0;
    app.dispatch(action);
    await waitUntil(() => app.banners.length && !app.screen.isLoading);
    expect(app.banners).toMatchObject([
      { title: "You don't have connection to cloud or locally", type: 'error' },
    ]);
  }
});

test('a new email address applies only after its code is confirmed', async () => {
  const app = await phone.signIn();
  const info = () => app.state().config.userInfo;
  // This answer has no count, because both changes below use it.
  phone.cloud.answer('/customer/update-profile', ok());
  const change = (data: authActions.ProfileFields, needConfirm: boolean) =>
    new Promise<unknown>((onDoneUpdate) =>
      app.dispatch(authActions.userUpdateProfile({ data, needConfirm, onDoneUpdate })),
    );
  // The workflow calls `onDoneUpdate` just before it dispatches the success action. The test
  // continues only after that step, so the store already has the new values.
  await change({ name: 'Ann', avatar: 'http://media/old.png' }, false);
  expect(info()).toMatchObject({ name: 'Ann', avatar: 'http://media/old.png' });
  await change({ email: 'ann@example.com' }, true);
  // The cloud has accepted the request, but with `needConfirm` the old address stays in the store.
  expect(info().email).toBe('anna@example.com');

  // Only `data` goes to the cloud. `dataUpdate` is what the workflow puts in the store once the
  // code is accepted.
  const confirm = (verify_code: string) =>
    app.dispatch(
      authActions.userUpdateProfileConfirm({
        data: { verify_code },
        dataUpdate: { email: 'ann@example.com' },
      }),
    );
  phone.cloud.answer('/customer/update-profile-confirm', ({ body }) =>
    body.verify_code === '1234' ? ok() : createRefusal(309, 'Wrong code'),
  );
  confirm('0000');
  // This wait can end as soon as the request has been sent. Waiting for the storage as well gives
  // a wrong change time to show before the address is checked.
  await waitUntil(() => app.banners.length || phone.cloud.sentTo('/customer/update-profile-confirm').length);
  await phone.waitUntilStored();
  expect(info().email).toBe('anna@example.com');
  confirm('1234');
  await waitUntil(() => info().email === 'ann@example.com');
  // The app signs in again with these when the session expires.
  expect(app.state().config.user).toMatchObject({ email: 'ann@example.com', password: 'anna-secret' });
});

test('shows an error when a picture can’t be uploaded, and saves the rest of the profile', async () => {
  const app = await phone.signIn();
  phone.cloud.answer('/customer/update-profile', ok());
  // Both the upload target and the picture's source point to a local port where no server is
  // expected, so the upload fails.
  settings.mediaUrl = 'http://127.0.0.1:1';
  const data = { name: 'Ann', avatar: { sourceURL: 'http://127.0.0.1:1/me.jpg' } };
  const sent = await new Promise<unknown>((onDoneUpdate) =>
    app.dispatch(authActions.userUpdateProfile({ data, needConfirm: false, onDoneUpdate })),
  );
  // The profile is sent with the name alone. The failed picture costs a toast, not the whole
  // change.
  expect([sent, app.toasts]).toEqual([{ name: 'Ann' }, ['Failed to upload']]);
});

test('a profile that fails to load at sign-in is requested again', async () => {
  const app = await phone.start();
  // Only the first profile request gets the unreadable answer, so the retry can succeed.
  phone.cloud.answer('/customer/info', '<html>', 1);
  const { email, password } = phone.cloud.anna;
  app.dispatch(authActions.loginAction({ email, password }));
  await waitUntil(() => app.screens.at(-1) === 'listHome');
  app.dispatch(selectHome(app.state().listHome[0]));
  await waitUntil(() => app.state().homeConfig.devices.length);
  // The home has to open without a profile. This check relies on the home loading within the 2000
  // ms that `getUserInfo` pauses before its first retry.
  expect(app.state().config.userInfo.id).toBeUndefined();
  expect(getListShortcutDevice(app.state())).toHaveLength(2);
  // The name appears after the retry, with no further action by the user.
  await waitUntil(() => app.state().config.userInfo.name);
});
