import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { updates } from '@/platform/updates';
import { getListHomeSuccess } from '@/store/actions/homeActions';
import { configureStore } from '@/store/configureStore';
import { commonStrings } from '@/strings';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));
jest.mock('@react-native-async-storage/async-storage', () => {
  const { default: storage } = jest.requireActual('@tests/mocks/asyncStorage');
  return storage;
});

let room: unknown;
const RoomName = () => <Text>{room as string}</Text>;

function open() {
  const store = configureStore(function* () {});
  const screens = () => (
    <Provider store={store}>
      <Text>Tab bar</Text>
      <ScreenErrorBoundary isFirst={false}>
        <RoomName />
      </ScreenErrorBoundary>
    </Provider>
  );
  const { rerender } = render(screens());
  const focus = (isFocused: boolean) => {
    mockIsFocused = isFocused;
    rerender(screens());
  };
  return { store, focus };
}

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  room = { name: 'Kitchen' };
  mockIsFocused = true;
});

test('a screen that failed to render is rendered again when it regains focus', () => {
  const { focus } = open();
  expect(screen.getByText('Tab bar')).toBeTruthy();
  expect(screen.getByText("This page can't be shown")).toBeTruthy();
  focus(false);
  room = 'Kitchen';
  focus(true);
  expect(screen.getByText('Kitchen')).toBeTruthy();
});

test('restarting after an error deletes the stored data of the homes', async () => {
  jest.useFakeTimers();
  const restart = jest.spyOn(updates, 'restart').mockResolvedValue();
  const { store } = open();
  store.dispatch(getListHomeSuccess([{ id: 1, name: 'Cabin' }]));
  await keyValueStore.set('home-71rooms', '[{}]');
  await keyValueStore.set('usage', '{}');
  fireEvent.press(screen.getByRole('button', { name: commonStrings.restart }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(store.getState().config.homes).toEqual([]);
  expect(await keyValueStore.getMany(['home-71rooms', 'usage'])).toEqual([null, '{}']);
  expect(restart).toHaveBeenCalledTimes(1);
});
