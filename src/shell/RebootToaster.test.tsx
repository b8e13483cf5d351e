import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { AppState } from 'react-native';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { device } from '@/platform/device';
import { loginSuccess, logOut } from '@/store/actions/authActions';
import { configureStore } from '@/store/configureStore';
import { RebootToaster } from './RebootToaster';

jest.mock('@/connection', () => ({ connection: { configSystemHC: jest.fn(), _curentHomeId: 7 } }));
const configSystemHC = jest.mocked(connection.configSystemHC);

const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const restart = (mac: string) => act(() => overlays.rebootConfirm?.show({ mac }, 'reboot'));
const rows = () =>
  screen.queryAllByText(/^Restart/).map((row) => [row.props.children].flat().map(textOf).join(''));
const textOf = (child: unknown) =>
  typeof child === 'string' ? child : (child as { props: { children?: string } }).props.children;

let store: ReturnType<typeof configureStore>;
beforeEach(() => {
  jest.useFakeTimers();
  configSystemHC.mockReset();
  store = configureStore(function* () {});
  store.dispatch(loginSuccess({ data: { password: 'secret' } }));
  render(
    <RebootToaster
      ref={(handle) => {
        overlays.rebootConfirm = handle ?? undefined;
      }}
    />,
    withStore(store),
  );
});

test('restarts the hub after a countdown of 15 seconds', async () => {
  let answer = (_: { success: boolean; statusCode: number }) => {};
  configSystemHC.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  restart('00:11:DF:D6');
  restart('00:11:DF:D6');
  expect(rows()).toEqual(['Restart HC_DF.D6 in 15s']);
  await wait(14);
  expect(rows()).toEqual(['Restart HC_DF.D6 in 1s']);
  expect(configSystemHC).not.toHaveBeenCalled();
  await wait(1);
  expect(configSystemHC).toHaveBeenCalledWith('00:11:DF:D6', 'reboot', 7);
  await wait(20);
  expect(rows()).toEqual(['Restarting HC_DF.D6']);

  answer({ success: true, statusCode: 200 });
  await wait(1);
  expect(rows()).toEqual(['Restarting HC_DF.D6: 2%']);
  await wait(65);
  expect(rows()).toEqual(['Restarting HC_DF.D6: 99%']);
  await wait(3);
  expect(rows()).toEqual(['Restarted HC_DF.D6']);
  await wait(1);
  expect(rows()).toEqual([]);
});

test('hides the restart message if the hub refuses to restart', async () => {
  configSystemHC.mockResolvedValue({ success: false, statusCode: 403 });
  restart('00:11:DF:D6');
  await wait(15);
  expect(rows()).toEqual([]);
});

test('closing a restart message cancels the restart of that hub', async () => {
  configSystemHC.mockReturnValue(new Promise(() => {}));
  restart('00:11:DF:D6');
  await wait(5);
  restart('00:22:AA:BB');
  fireEvent.press(screen.getAllByRole('button')[0]);
  expect(rows()).toEqual(['Restart HC_AA.BB in 15s']);
  await wait(15);
  expect(configSystemHC.mock.calls.map(([mac]) => mac)).toEqual(['00:22:AA:BB']);
});

test('restarts the hub at once if the user leaves the app during the countdown', async () => {
  configSystemHC.mockResolvedValue({ success: true, statusCode: 200 });
  const listen = jest.spyOn(AppState, 'addEventListener');
  restart('00:11:DF:D6');
  await wait(5);
  act(() => listen.mock.lastCall?.[1]('background'));
  expect(configSystemHC).toHaveBeenCalledWith('00:11:DF:D6', 'reboot', 7);
  await wait(20);
  expect(configSystemHC).toHaveBeenCalledTimes(1);
});

test('changing the browser tab does not end the countdown', async () => {
  const replaced = jest.replaceProperty(device, 'platform', 'web');
  const listen = jest.spyOn(AppState, 'addEventListener');
  restart('00:11:DF:D6');
  act(() => listen.mock.lastCall?.[1]('background'));
  expect(configSystemHC).not.toHaveBeenCalled();
  replaced.restore();
});

test('signing out cancels restarts that are still counting down', async () => {
  configSystemHC.mockResolvedValue({ success: true, statusCode: 200 });
  restart('00:11:DF:D6');
  await wait(10);
  restart('00:22:AA:BB');
  await wait(10);
  expect(rows()).toHaveLength(2);
  act(() => void store.dispatch(logOut()));
  expect(rows()).toEqual([]);
  await wait(10);
  expect(configSystemHC).toHaveBeenCalledTimes(1);
});
