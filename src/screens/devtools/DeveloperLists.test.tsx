/*
 * Tests who may delete in the developer lists and what happens to presses once an entry has gone.
 * The store is real, but the delete request is mocked, so a floor disappears only when a test
 * dispatches a new `sync`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { arePressesBlocked } from '@/platform/input/blockPresses';
import { selectHome } from '@/store/actions/homeActions';
import { configureStore } from '@/store/configureStore';
import { DeveloperLists } from './DeveloperLists';

jest.useFakeTimers();
/**
 * Reports success without sending anything or changing the store.
 */
const remove = jest.spyOn(connection, 'deleteFloors').mockResolvedValue({ success: true, statusCode: 200 });

/**
 * Renders the lists for a home with one floor, Attic with id 4. `is_admin` decides whether the
 * user may edit.
 */
function open(is_admin: number) {
  const store = configureStore(function* () {});
  store.dispatch(selectHome({ id: 1, name: 'Home', is_admin }));
  store.dispatch({ type: 'config-floors', cmd: 'sync', payload: [{ floorid: 4, name: 'Attic' }] });
  render(<DeveloperLists />, withStore(store));
  return store;
}

test('only users who may edit the home can delete a floor in the developer lists', () => {
  open(0);
  screen.getByText('Attic');
  expect(screen.queryByText('Delete')).toBeNull();
  screen.unmount();

  open(1);
  fireEvent.press(screen.getByText('Delete'));
  expect(remove).toHaveBeenCalledWith([4]);
});

test('a double tap on "Delete" does not also delete the next entry, which moves up', () => {
  const store = open(1);
  fireEvent.press(screen.getByText('Delete'));
  // Lets time pass so that a block from the press itself can't be mistaken for the one expected
  // below.
  jest.advanceTimersByTime(1000);
  expect(arePressesBlocked()).toBe(false);
  // The new list lacks floor 4, so its row closes and Cellar takes its place.
  const payload = [{ floorid: 5, name: 'Cellar' }];
  act(() => void store.dispatch({ type: 'config-floors', cmd: 'sync', payload }));
  expect(arePressesBlocked()).toBe(true);
});
