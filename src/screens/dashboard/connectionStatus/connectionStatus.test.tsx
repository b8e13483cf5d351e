import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { configureStore } from '@/store/configureStore';
import { globalApp } from '@/store/services/logs/remoteLog';
import { ConnectionStatusPopup } from './ConnectionStatusPopup';
import { getConnectionPictureNumber } from './connectionPicture';

test.each([
  [false, false, false, 2],
  [false, false, true, 5],
  [false, true, false, 1],
  [false, true, true, 7],
  [true, false, false, 4],
  [true, false, true, 6],
  [true, true, false, 3],
  [true, true, true, 7],
])(
  'with cloud connection %s, local connection %s and hub online %s, status picture %s is shown',
  (cloud, local, isHubOnline, picture) => {
    expect(getConnectionPictureNumber({ cloud, local, isHubOnline })).toBe(picture);
  },
);

describe('pressing the title "Connection status"', () => {
  const connect = jest.spyOn(globalApp.customLog as NonNullable<typeof globalApp.customLog>, 'connect');

  function open(logConfig = {}) {
    jest.useFakeTimers();
    connect.mockReset().mockImplementation(() => {
      throw new Error('no address');
    });
    const store = configureStore(function* () {});
    store.dispatch({ type: 'FIREBASE_CONFIG_LOG_CHANGE', payload: logConfig });
    render(<ConnectionStatusPopup />, withStore(store));
    return store;
  }
  const tap = (pressMs: number) => {
    const title = screen.getByText('Connection status');
    fireEvent(title, 'pressIn');
    act(() => jest.advanceTimersByTime(pressMs));
    fireEvent(title, 'pressOut');
  };

  test.each([
    [{}, [100, 100, 100, 100, 100, 100], 1],
    [{ number_press: 0 }, [100, 100, 100, 100, 100, 100], 1],
    [{}, [100, 100, 100, 100, 100, 100, 100], 0],
    [{}, [100, 100, 100, 200, 100, 100, 100], 0],
    [{ number_press: 2 }, [200, 100, 100], 1],
    [{ enable: false }, [100, 100, 100, 100, 100, 100], 0],
  ])('with the log config %j for %j ms connects to the log server %s times', (logConfig, taps, times) => {
    open(logConfig);
    for (const pressMs of taps) tap(pressMs);
    act(() => jest.advanceTimersByTime(499));
    expect(connect).not.toHaveBeenCalled();
    act(() => jest.advanceTimersByTime(1));
    expect(connect).toHaveBeenCalledTimes(times);
  });

  test('for a long time switches to the local log server', () => {
    const store = open();
    fireEvent(screen.getByText('Connection status'), 'longPress');
    expect(store.getState().config.localhost).toBe(true);
  });
});
