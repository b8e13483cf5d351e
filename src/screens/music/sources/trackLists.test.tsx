import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { legacy_createStore as createStore } from 'redux';
import { connection } from '@/connection';
import { selectSpeaker } from '@/store/actions/speakerActions';
import { statusDevicesAct } from '@/store/actions/statusActions';
import { rootReducer } from '@/store/rootState';
import { UsbMusicList } from './UsbMusicList';

test('pressing a song sends it to the speaker, even if the speaker is reported as offline', () => {
  const control = jest.spyOn(connection, 'controlDevices').mockResolvedValue({ success: true });
  const store = createStore(rootReducer);
  store.dispatch({ type: 'config-devices', cmd: 'sync', payload: [{ devid: 'A', type: 'SPEAKER' }] });
  const value = { infolist: [{ Title: 'Song' }] };
  const states = { ConfigSpeaker: { configCmd: 'getPlaylistUSB', value } };
  const report = (isOffline: boolean) =>
    act(() => void store.dispatch(statusDevicesAct([{ devid: 'A', states, isOffline }])));
  report(false);
  store.dispatch(selectSpeaker('A'));
  render(<UsbMusicList onViewListSpeaker={() => {}} />, withStore(store));
  fireEvent.press(screen.getByText('Song'));
  expect(control).toHaveBeenCalledTimes(1);
  report(true);
  fireEvent.press(screen.getByText('Song'));
  expect(control).toHaveBeenCalledTimes(2);
});
