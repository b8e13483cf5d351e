import { fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { type AlertOptions, overlays } from '@/handles/overlays';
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

test('deleting a floor in the developer lists requires a confirmation', () => {
  let question: AlertOptions | undefined;
  overlays.customAlert = {
    alert: (options) => {
      question = options;
    },
    close() {},
  };
  open(0);
  screen.getByText('Attic');
  expect(screen.queryByText('Delete')).toBeNull();
  screen.unmount();

  open(1);
  fireEvent.press(screen.getByText('Delete'));
  expect([question?.message, remove.mock.calls.length]).toEqual(['Delete "Attic"?', 0]);
  question?.rightButton?.onPress?.();
  expect(remove).toHaveBeenCalledWith([4]);
});
