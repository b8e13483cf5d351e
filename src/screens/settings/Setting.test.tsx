import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { getLastFwHcSuccess, getUserInfoSuccess } from '@/store/actions/authActions';
import { enableVoiceServiceSuccess } from '@/store/actions/configActions';
import { getListHomeSuccess, selectHome } from '@/store/actions/homeActions';
import { changeStatusConnection } from '@/store/actions/statusActions';
import { configureStore } from '@/store/configureStore';
import type { UserInfo } from '@/store/slices/config';
import { Setting } from './Setting';

const home = { id: 7, name: 'Cabin', hc_auto_ota: '0' };

function open({ user = {}, hc_auto_ota = '0' }: { user?: UserInfo; hc_auto_ota?: string } = {}) {
  const store = configureStore(function* () {});
  store.dispatch(getUserInfoSuccess(user));
  store.dispatch(getListHomeSuccess([{ ...home, hc_auto_ota }]));
  store.dispatch(selectHome(home));
  render(
    <Provider store={store}>
      <Setting />
    </Provider>,
  );
  return store;
}

test.each<[UserInfo, string, string | null]>([
  [{ name: 'Anna', email: 'a@b.org', phone: '+1555' }, 'Anna', 'AN'],
  [{ email: 'carl@b.org', phone: '+1555' }, 'carl', 'CA'],
  [{ name: '', phone: '+1555' }, '+1555', '+1'],
])('%j is shown as "%s" with the letters "%s"', (user, name, letters) => {
  open({ user });
  expect([screen.getByRole('heading').props.children, !!screen.queryByText(letters as string)]).toEqual([
    name,
    true,
  ]);
});

test('new firmware is told only to a home that does not fetch it by itself', () => {
  const store = open();
  expect(screen.queryByText('New firmware update')).toBeNull();
  act(() => void store.dispatch(getLastFwHcSuccess({ id: 3 })));
  screen.getByText('New firmware update');
  act(() => void store.dispatch(getListHomeSuccess([{ ...home, hc_auto_ota: 1 }])));
  expect(screen.queryByText('New firmware update')).toBeNull();
});

test('fetching the home anew veils the screen for five seconds, even when the phone kept its copy', async () => {
  jest.useFakeTimers();
  const veil: string[] = [];
  overlays.customLoading = { show: () => veil.push('shown'), hide: () => veil.push('hidden') };
  jest.spyOn(AsyncStorage, 'multiRemove').mockRejectedValue(new Error('no storage'));
  const checkVersion = jest.fn();
  connection.checkVersion = checkVersion;
  const store = open();
  fireEvent.press(screen.getByText('Sync data'));
  // Offline the phone keeps what it has.
  expect(AsyncStorage.multiRemove).not.toHaveBeenCalled();
  act(() => void store.dispatch(changeStatusConnection([{ socket_server: true }])));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  fireEvent.press(screen.getByText('Sync data'));
  await act(() => jest.advanceTimersByTimeAsync(4999));
  expect([checkVersion.mock.calls.length, veil]).toEqual([1, ['shown']]);
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(veil).toEqual(['shown', 'hidden']);
});

test('the switch of the voice service waits for the cloud', () => {
  const store = open({ user: { voice_integrated: 1, voice_active: 0 } });
  // On the page that isn't in front.
  const voiceSwitch = () => screen.getByLabelText('Voice service', { includeHiddenElements: true });
  const isOn = () => voiceSwitch().props.accessibilityState.checked;
  fireEvent.press(voiceSwitch());
  expect(isOn()).toBe(false);
  act(() => void store.dispatch(enableVoiceServiceSuccess(true)));
  expect(isOn()).toBe(true);
});
