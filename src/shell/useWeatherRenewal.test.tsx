import { renderHook } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { AppState, type AppStateStatus } from 'react-native';
import { configureStore } from '@/store/configureStore';
import { useWeatherRenewal } from './useWeatherRenewal';

const MINUTE_MS = 60_000;

test('requests the weather once an hour, but not in the background', () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  const store = configureStore(function* () {});
  const request = jest.spyOn(store, 'dispatch');
  const changeAppState = (state: AppStateStatus) => {
    AppState.currentState = state;
    for (const [, listener] of listen.mock.calls) listener(state);
  };
  changeAppState('active');
  renderHook(useWeatherRenewal, withStore(store));
  jest.advanceTimersByTime(50 * MINUTE_MS);
  expect(request).toHaveBeenCalledTimes(0);
  jest.advanceTimersByTime(50 * MINUTE_MS);
  expect(request).toHaveBeenCalledTimes(1);

  changeAppState('background');
  jest.advanceTimersByTime(500 * MINUTE_MS);
  expect(request).toHaveBeenCalledTimes(1);
  for (const state of ['active', 'background', 'active'] as const) {
    changeAppState(state);
    jest.advanceTimersByTime(MINUTE_MS);
  }
  expect(request).toHaveBeenCalledTimes(2);
});
