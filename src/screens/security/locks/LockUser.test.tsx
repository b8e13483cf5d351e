/*
 * Plays the lock's part by dispatching status reports, and checks which PIN and which banners
 * `LockUser` shows. One long test shares a single store, so each step starts with the reports left
 * by the steps before it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { statusDevicesAct } from '@/store/actions/statusActions';
import { configureStore } from '@/store/configureStore';
import { deviceStrings } from '@/strings';
import { LockUser } from './LockUser';

const REQUEST_MS = 2000;
const banners: string[] = [];
const control = jest.spyOn(connection, 'controlDevices');

beforeEach(() => {
  jest.useFakeTimers();
  banners.length = 0;
  control.mockReset();
  // Answers after two seconds of fake time, so a test can place a report after the end of the
  // request.
  control.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, REQUEST_MS));
    return { success: true, statusCode: 200 };
  });
  overlays.notify = { pushNotify: ({ title }) => void (title && banners.push(title)), show() {}, hide() {} };
});

test('shows the PIN that the lock reports for the selected user', async () => {
  const store = configureStore(function* () {});
  const report = (PinCode: Record<string, unknown>, lock = true) =>
    act(() => {
      store.dispatch(statusDevicesAct([{ devid: 'door', states: { LockUnlock: { lock }, PinCode } }]));
    });
  const wait = (ms = REQUEST_MS) => act(() => jest.advanceTimersByTimeAsync(ms));
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  const code = () => screen.queryByText(/^Your PIN/)?.props.children;

  report({ act: 'get', userId: 7, status: 'success', pinCode: '7777' });
  render(<LockUser device={{ devid: 'door' }} />, withStore(store));
  press('User 3');
  await wait();
  // Repeats the report for user 7 while user 3 is selected, so its PIN must not appear.
  report({ act: 'get', userId: 7, status: 'success', pinCode: '7777' });
  await wait(0);
  expect(code()).toBeUndefined();
  const reply = { act: 'get', userId: 3, status: 'success', pinCode: '3333' };
  report(reply);
  await wait(0);
  expect(code()).toBe('Your PIN: 3333');

  press('Delete PIN');
  await wait(3000);
  expect(control).toHaveBeenLastCalledWith('door', {
    command: 'PinCode',
    params: { act: 'clear', userId: 3 },
  });
  const cleared = { act: 'clear', userId: 3, status: 'success' };
  report(cleared);
  await wait();
  // Only the lock state differs from the report before. The same PIN result must not show a second
  // success banner.
  report(cleared, false);
  await wait();
  expect(banners).toEqual([deviceStrings.clearPinCodeSuccess]);

  press('User 4');
  // No report follows for user 4, so a banner has to say that the answer is missing.
  await wait(REQUEST_MS + 3000);
  expect(banners.pop()).toBe("The lock hasn't answered yet");

  press('User 3');
  await wait();
  // Has the same content as the first answer for user 3, but must still count as the answer to the
  // new request.
  report(reply);
  await wait();
  report(reply, false);
  await wait();
  expect(code()).toBe('Your PIN: 3333');
});
