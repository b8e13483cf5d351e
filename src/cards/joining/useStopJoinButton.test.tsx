/*
 * Checks with a fake clock that the join period in the store ends at its wall-clock time, although
 * the timers miss part of it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { AppState } from 'react-native';
import { STATUS_DEVICES_JOIN } from '@/store/actions/statusActions';
import { configureStore } from '@/store/configureStore';
import { useStopJoinButton } from './useStopJoinButton';

test('the stop button disappears on time even if the phone sleeps meanwhile', () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  const store = configureStore(function* () {});
  const isOpen = () => store.getState().settings.openNetWork.duration > 0;
  renderHook(useStopJoinButton, withStore(store));
  act(() => void store.dispatch({ type: STATUS_DEVICES_JOIN, payload: [{ duration: 60_000 }] }));
  // Android's timers stand still while the phone sleeps.
  jest.setSystemTime(Date.now() + 50_000);
  // Calls the listener that was registered last, as if the app came back to the foreground. Of the
  // 60 seconds, 60 - 50 = 10 must remain.
  listen.mock.lastCall?.[1]('active');
  // After 9 of these 10 seconds the period is still open, and the next second ends it.
  act(() => jest.advanceTimersByTime(9000));
  expect(isOpen()).toBe(true);
  act(() => jest.advanceTimersByTime(1000));
  expect(isOpen()).toBe(false);
});
