/*
 * Renders the page over a real store whose saga does nothing, and checks what a press on the
 * delete button asks of the connection.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { configureStore } from '@/store/configureStore';
import { EngineerRoomFloor } from './EngineerRoomFloor';

test('installers can delete a floor that still has rooms', () => {
  const deleteFloors = jest.spyOn(connection, 'deleteFloors').mockResolvedValue({ success: true });
  const store = configureStore(function* () {});
  store.dispatch({ type: 'config-floors', cmd: 'sync', payload: [{ floorid: 4, name: 'Attic' }] });
  // The room points to floor 4, so the floor is not empty when its delete button is pressed.
  store.dispatch({ type: 'config-rooms', cmd: 'sync', payload: [{ roomid: 5, floorid: 4, name: 'Study' }] });
  render(<EngineerRoomFloor />, withStore(store));
  fireEvent.press(screen.getByLabelText('Delete: Attic'));
  // The request carries the floor's id alone, in a list. The room is not named in it.
  expect(deleteFloors).toHaveBeenCalledWith([4]);
});
