/*
 * Renders the row with a real store in which one of two devices is offline, and checks that only
 * this one is marked.
 */
import { render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { changeStatusDevicesOff } from '@/store/actions/statusActions';
import { configureStore } from '@/store/configureStore';
import { SecurityDeviceRow } from './SecurityDeviceRow';

test('an armed sensor is marked if it is offline', () => {
  const store = configureStore(function* () {});
  store.dispatch(changeStatusDevicesOff(['window']));
  const createRow = (devid: string) => (
    <SecurityDeviceRow
      device={{ devid, name: devid, type: 'SENSOR' }}
      isOn
      state="Armed"
      onPress={() => {}}
    />
  );
  render(createRow('window'), withStore(store));
  screen.getByText('Offline');
  // Keeps the store and changes just the device, so the label has to follow the device id.
  screen.rerender(createRow('door'));
  expect(screen.queryByText('Offline')).toBeNull();
});
