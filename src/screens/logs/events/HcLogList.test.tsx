/*
 * Renders the hub log with a store whose generator does nothing, so the loading action gets no
 * answer and the test supplies the result itself.
 */
import { act, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { getLogHc, getLogHcSuccess } from '@/store/actions/eventLogActions';
import { configureStore } from '@/store/configureStore';
import type { HubLogEntry } from '@/store/slices/pagedLog';
import { HcLogList } from './HcLogList';

test('the hub log shows which hub connected and which one lost its connection', () => {
  const store = configureStore(function* () {});
  const dispatch = jest.spyOn(store, 'dispatch');
  render(<HcLogList tabLabel="HC" />, withStore(store));
  expect(dispatch).toHaveBeenCalledWith(getLogHc());
  // The entries cover both forms of `connected`, the string '1' and the number 0.
  const data: HubLogEntry[] = [
    { _id: 2, time: 1_700_000_060, mac_hc: '02:01', connected: '1' },
    { _id: 1, time: 1_700_000_000, mac_hc: '02:02', connected: 0 },
  ];
  // act applies the re-render before the texts are looked up.
  act(() => void store.dispatch(getLogHcSuccess({ data, totalPage: 1 })));
  screen.getByText('HC 02:01 connected');
  screen.getByText('HC 02:02 lost connection');
});
