/*
 * Checks when the alarm status switches between safe and offline, by changing the connection state
 * in a real store while fake timers move the clock.
 */
import { act, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { selectHome } from '@/store/actions/homeActions';
import { changeStatusConnection } from '@/store/actions/statusActions';
import { configureStore } from '@/store/configureStore';
import { homeStrings, securityStrings } from '@/strings';
import { SecurityAlarmStatus } from './SecurityAlarmStatus';

test('the home is called safe during a short interruption, but not while it stays out of reach', () => {
  jest.useFakeTimers();
  const store = configureStore(function* () {});
  store.dispatch(selectHome({ id: 5, is_connect: 1 }));
  const setConnected = (isConnected: boolean) =>
    act(() => void store.dispatch(changeStatusConnection([{ socket_server: isConnected }])));
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  render(<SecurityAlarmStatus />, withStore(store));
  setConnected(false);
  // Two gaps of 6 seconds add up to more than the 10 seconds allowed, so this also proves that
  // reconnecting cancels the timer.
  wait(6000);
  setConnected(true);
  wait(6000);
  screen.getByText(securityStrings.safe);

  setConnected(false);
  wait(15_000);
  screen.getByText(homeStrings.offline);
  // A new key mounts the component afresh, and it must then say offline at once, without another
  // wait.
  screen.rerender(<SecurityAlarmStatus key="opened again" />);
  screen.getByText(homeStrings.offline);
  setConnected(true);
  screen.getByText(securityStrings.safe);
});
