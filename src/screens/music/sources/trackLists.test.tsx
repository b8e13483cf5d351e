import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { legacy_createStore as createStore } from 'redux';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { selectSpeaker } from '@/store/actions/speakerActions';
import { statusDevicesAct } from '@/store/actions/statusActions';
import { rootReducer } from '@/store/rootState';
import { UsbMusicList } from './UsbMusicList';

test('pressing a song offers to wake the speaker if it has gone offline', () => {
  const control = jest.spyOn(connection, 'controlDevices').mockResolvedValue({ success: true });
  const alert = jest.fn();
  overlays.customAlert = { alert, close() {} };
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
  expect(control).toHaveBeenCalledTimes(1);
  expect(alert).toHaveBeenCalledTimes(1);
});
