import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { configureStore } from '@/store/configureStore';
import { globalApp } from '@/store/services/logs/remoteLog';
import { ConnectionStatusPopup } from './ConnectionStatusPopup';
import { linkPictureNumber } from './linkPicture';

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
  'with cloud connection %s, local connection %s and hub online %s, picture %s is shown',
  (cloud, local, isHubOnline, picture) => {
    expect(linkPictureNumber({ cloud, local, isHubOnline })).toBe(picture);
  },
);

describe('the title of the connection status', () => {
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
  const tap = (heldMs: number) => {
    const title = screen.getByText('Connection status');
    fireEvent(title, 'pressIn');
    act(() => jest.advanceTimersByTime(heldMs));
    fireEvent(title, 'pressOut');
  };

  test.each([
    [{}, [100, 100, 100, 100, 100, 100], 1],
    [{ number_press: 0 }, [100, 100, 100, 100, 100, 100], 1],
    [{}, [100, 100, 100, 100, 100, 100, 100], 0],
    [{}, [100, 100, 100, 200, 100, 100, 100], 0],
    [{ number_press: 2 }, [200, 100, 100], 1],
    [{ enable: false }, [100, 100, 100, 100, 100, 100], 0],
  ])('gets the config %j and taps of %j ms, and connects the log %s times', (logConfig, taps, times) => {
    open(logConfig);
    for (const heldMs of taps) tap(heldMs);
    act(() => jest.advanceTimersByTime(499));
    expect(connect).not.toHaveBeenCalled();
    act(() => jest.advanceTimersByTime(1));
    expect(connect).toHaveBeenCalledTimes(times);
  });

  test('a long press changes the log server', () => {
    const store = open();
    fireEvent(screen.getByText('Connection status'), 'longPress');
    expect(store.getState().config.localhost).toBe(true);
  });
});
