import { fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { selectHome } from '@/store/actions/homeActions';
import { configureStore } from '@/store/configureStore';
import { DeveloperLists } from './DeveloperLists';

const remove = jest.spyOn(connection, 'deleteFloors').mockResolvedValue({ success: true, statusCode: 200 });

function open(is_admin: number) {
  const store = configureStore(function* () {});
  store.dispatch(selectHome({ id: 1, name: 'Home', is_admin }));
  store.dispatch({ type: 'config-floors', cmd: 'sync', payload: [{ floorid: 4, name: 'Attic' }] });
  render(<DeveloperLists />, withStore(store));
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
