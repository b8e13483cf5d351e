import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { getLastFwHcSuccess, getUserInfoSuccess } from '@/store/actions/authActions';
import { enableVoiceServiceSuccess } from '@/store/actions/configActions';
import { getListHomeSuccess, selectHome } from '@/store/actions/homeActions';
import { configureStore } from '@/store/configureStore';
import type { UserInfo } from '@/store/slices/config';
import type { ApiResult } from '@/store/types';
import { commonStrings } from '@/strings';
import { Setting } from './Setting';

const home = { id: 7, name: 'Cabin', hc_auto_ota: '0' };

function open({ user = {}, hc_auto_ota = '0' }: { user?: UserInfo; hc_auto_ota?: string } = {}) {
  const store = configureStore(function* () {});
  store.dispatch(getUserInfoSuccess(user));
  store.dispatch(getListHomeSuccess([{ ...home, hc_auto_ota }]));
  store.dispatch(selectHome(home));
  render(<Setting />, withStore(store));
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

test('new firmware is shown only for a home that does not update automatically', () => {
  const store = open();
  expect(screen.queryByText('New firmware update')).toBeNull();
  act(() => void store.dispatch(getLastFwHcSuccess({ id: 3 })));
  screen.getByText('New firmware update');
  act(() => void store.dispatch(getListHomeSuccess([{ ...home, hc_auto_ota: 1 }])));
  expect(screen.queryByText('New firmware update')).toBeNull();
});

test('syncing shows the loading overlay for five seconds, and a failure at once', async () => {
  jest.useFakeTimers();
  const shown: string[] = [];
  overlays.customLoading = { show: () => shown.push('veil'), hide: () => shown.push('no veil') };
  overlays.notify = { show() {}, hide() {}, pushNotify: ({ title }) => shown.push(title) };
  const read = jest.spyOn(connection, 'readHomeAnew');
  const sync = async (answer: ApiResult) => {
    read.mockResolvedValue(answer);
    fireEvent.press(screen.getByText('Sync data'));
    await act(() => jest.advanceTimersByTimeAsync(4999));
    return shown.splice(0);
  };
  open();
  expect(await sync({ success: false, statusCode: 597 })).toEqual([
    'veil',
    'no veil',
    commonStrings.statusCodes[998],
  ]);
  expect(await sync({ success: true, statusCode: 200 })).toEqual(['veil']);
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(shown[0]).toBe('no veil');
});

test('the switch of the voice service moves only after the cloud has confirmed it', () => {
  const store = open({ user: { voice_integrated: 1, voice_active: 0 } });
  // The switch is on the tab that isn't in front.
  const voiceSwitch = () => screen.getByLabelText('Voice service', { includeHiddenElements: true });
  const isOn = () => voiceSwitch().props.accessibilityState.checked;
  fireEvent.press(voiceSwitch());
  expect(isOn()).toBe(false);
  act(() => void store.dispatch(enableVoiceServiceSuccess(true)));
  expect(isOn()).toBe(true);
});
