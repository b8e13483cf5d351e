/*
 * Renders the whole settings screen on a real store and plays the cloud's part by dispatching
 * success actions. The store gets a generator that does nothing, so a request action dispatched by
 * a press is not answered by itself. The open helper fills the store, renders and returns the
 * store, so it must run before the screen is queried.
 */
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

/**
 * The list entry carries the hc_auto_ota of the test, while selectHome gets the plain home. The
 * store is filled before the render, so the first render already has a user and a current home.
 */
function open({ user = {}, hc_auto_ota = '0' }: { user?: UserInfo; hc_auto_ota?: string } = {}) {
  const store = configureStore(function* () {});
  store.dispatch(getUserInfoSuccess(user));
  store.dispatch(getListHomeSuccess([{ ...home, hc_auto_ota }]));
  store.dispatch(selectHome(home));
  render(<Setting />, withStore(store));
  return store;
}

// The cases walk down the fallbacks of the name: the name itself, the part of the email before the
// @, then the phone. The empty name in the last case must count as missing, and its initials are
// the first two characters of '+1555'.
test.each<[UserInfo, string, string | null]>([
  [{ name: 'Anna', email: 'a@b.org', phone: '+1555' }, 'Anna', 'AN'],
  [{ email: 'carl@b.org', phone: '+1555' }, 'carl', 'CA'],
  [{ name: '', phone: '+1555' }, '+1555', '+1'],
])('the user %j is shown as "%s" with the initials "%s"', (user, name, letters) => {
  open({ user });
  expect([screen.getByRole('heading').props.children, !!screen.queryByText(letters as string)]).toEqual([
    name,
    true,
  ]);
});

test('the firmware update is hidden if the home installs updates automatically', () => {
  const store = open();
  expect(screen.queryByText('New firmware update')).toBeNull();
  act(() => void store.dispatch(getLastFwHcSuccess({ id: 3 })));
  screen.getByText('New firmware update');
  // The flag is the number 1 here but the string '0' in the earlier home, so both forms are
  // covered.
  act(() => void store.dispatch(getListHomeSuccess([{ ...home, hc_auto_ota: 1 }])));
  expect(screen.queryByText('New firmware update')).toBeNull();
});

test('pressing "Sync data" shows the loading overlay for five seconds', async () => {
  jest.useFakeTimers();
  // The overlay and the notifications write to one log, which lets the test check their order as
  // well.
  const shown: string[] = [];
  overlays.customLoading = {
    show: () => shown.push('overlay shown'),
    hide: () => shown.push('overlay hidden'),
  };
  overlays.notify = { show() {}, hide() {}, pushNotify: ({ title }) => shown.push(title) };
  const read = jest.spyOn(connection, 'reloadHome');
  // Stops one millisecond short of the five seconds. The splice returns the log and empties it, so
  // the next call starts from nothing.
  const sync = async (response: ApiResult) => {
    read.mockResolvedValue(response);
    fireEvent.press(screen.getByText('Sync data'));
    await act(() => jest.advanceTimersByTimeAsync(4999));
    return shown.splice(0);
  };
  open();
  // A failure doesn't wait for the minimum duration, so the overlay is already hidden and the
  // message shown.
  expect(await sync({ success: false, statusCode: 597 })).toEqual([
    'overlay shown',
    'overlay hidden',
    commonStrings.statusCodes[998],
  ]);
  expect(await sync({ success: true, statusCode: 200 })).toEqual(['overlay shown']);
  // This last millisecond completes the five seconds.
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(shown[0]).toBe('overlay hidden');
});

test('the voice service switch changes after the cloud has confirmed the change', () => {
  const store = open({ user: { voice_integrated: 1, voice_active: 0 } });
  // The switch is on the hidden tab.
  const voiceSwitch = () => screen.getByLabelText('Voice service', { includeHiddenElements: true });
  const isOn = () => voiceSwitch().props.accessibilityState.checked;
  fireEvent.press(voiceSwitch());
  // The press alone must leave the switch off, as nothing has confirmed the request yet.
  expect(isOn()).toBe(false);
  act(() => void store.dispatch(enableVoiceServiceSuccess(true)));
  expect(isOn()).toBe(true);
});
