import AsyncStorage from '@react-native-async-storage/async-storage';
import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { createRefusal } from '@tests/peers/peer';
import { setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { push } from '@/platform/phone/push';
import { credentials } from '@/platform/storage/credentials';
import { updates } from '@/platform/updates';
import { logOut } from '@/store/actions/authActions';
import * as configActions from '@/store/actions/configActions';
import { addUserIdDevice, removeUserIdDevice } from '@/store/actions/pushActions';

const phone = setUpPhoneWithCloud();
afterEach(stopFakeClock);

test('the app restarts once, two seconds after the last change of server', async () => {
  const app = await phone.start();
  const restart = jest.spyOn(updates, 'restart');
  startFakeClock();
  app.dispatch(configActions.changeServerType('develop'));
  jest.advanceTimersByTime(1500);
  app.dispatch(configActions.changeServerType('staging'));
  jest.advanceTimersByTime(1500);
  await phone.waitUntilStored();
  expect(restart).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  await phone.waitUntilStored();
  expect(restart).toHaveBeenCalledTimes(1);
  expect(await AsyncStorage.getItem('APP_MODE')).toBe('staging');
  expect(app.banners.at(-1)).toEqual({ title: 'Change the server to staging', autoHide: false });
});

test('the voice service stays off if the cloud refuses to switch it on', async () => {
  const app = await phone.signIn();
  const isOn = () => app.state().config.userInfo.voice_active;
  phone.cloud.answer('/customer/enable-voice-service', createRefusal(500, 'Busy'), 1);
  app.dispatch(configActions.enableVoiceService(true));
  await waitUntil(() => app.banners.length || phone.cloud.sentTo('/customer/enable-voice-service').length);
  await phone.waitUntilStored();
  expect(isOn()).toBe(0);
  phone.cloud.answer('/customer/enable-voice-service', { success: true, statusCode: 200 });
  app.dispatch(configActions.enableVoiceService(true));
  await waitUntil(isOn);
});

test('the phone is registered for push messages only while a user is signed in', async () => {
  const setSubscription = jest.spyOn(push, 'setSubscription');
  const registered = () => phone.cloud.sentTo('/customer-map-device/add-token');
  const early = await phone.start();
  early.dispatch(addUserIdDevice({ userId: 'phone-1' }));
  await phone.waitUntilStored();
  expect(registered()).toEqual([]);

  const app = await phone.signIn();
  await waitUntil(() => app.state().config.notificationDevice.token);
  expect(registered()).toEqual([{ token: 'phone-1' }]);
  expect(setSubscription).toHaveBeenLastCalledWith(true, 'Notifications');
  app.dispatch(addUserIdDevice({ userId: 'phone-1' }));

  const token = app.state().config.token;
  app.dispatch(removeUserIdDevice());
  app.dispatch(logOut());
  await waitUntil(() => app.screens.at(-1) === 'login');
  const last = phone.cloud.requests.find(({ path }) => path === '/customer-map-device/delete-token');
  expect(last?.headers.token).toBe(token);
  expect(registered()).toHaveLength(1);
  expect(setSubscription).toHaveBeenLastCalledWith(false);
});

test('shares token, home and language with the home-screen widget', async () => {
  const shared = () => Promise.all(['token', 'homeid', 'language'].map((key) => credentials.get(key)));
  const app = await phone.signIn();
  app.dispatch(configActions.setLanguage('vi'));
  expect(await shared()).toEqual([JSON.stringify(app.state().config.token), '95', '"vi"']);
  app.dispatch(logOut());
  expect(await shared()).toEqual(['""', '""', '"vi"']);
});
