import { configureStore } from '../configureStore';
import { createRecordMatcher } from './createRecordMatcher';

test('a retry updates the room that the first attempt created', () => {
  const store = configureStore(function* () {});
  const withIds = createRecordMatcher(store, 'rooms');
  const den = { name: 'Den', floorid: '1' };
  const report = (roomid: number, floorid: number) =>
    store.dispatch({ type: 'config-rooms', cmd: 'response', payload: [{ roomid, floorid, name: 'Den' }] });
  expect(withIds([den])).toEqual([den]);
  report(5, 2);
  expect(withIds([den])).toEqual([den]);
  report(6, 1);
  expect(withIds([den])).toEqual([{ ...den, roomid: 6 }]);
});
