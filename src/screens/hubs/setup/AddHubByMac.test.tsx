import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { hubDiscovery } from '@/platform/network/hubDiscovery';
import type { HubDiscoveryListeners } from '@/platform/network/hubDiscovery.types';
import { configureStore } from '@/store/configureStore';
import { hcStrings } from '@/strings';
import { AddHubByMac } from './AddHubByMac';

const MAC = '02:00:00:00:00:AB';
let discoveryListeners: HubDiscoveryListeners;
const stopListening = jest.fn();
const discovery = {
  start: jest.spyOn(hubDiscovery, 'start').mockImplementation(() => discoveryListeners.onSearching(true)),
  stop: jest.spyOn(hubDiscovery, 'stop').mockImplementation(() => discoveryListeners.onSearching(false)),
};
jest.spyOn(hubDiscovery, 'listen').mockImplementation((listeners) => {
  discoveryListeners = listeners;
  return stopListening;
});

let dialog: AlertOptions;
async function open() {
  jest.useFakeTimers();
  overlays.customAlert = {
    alert: (options) => {
      dialog = options;
    },
    close: () => {},
  };
  const store = configureStore(function* () {});
  render(<AddHubByMac home={{ id: 95 }} />, withStore(store));
  await act(async () => {});
  return store;
}
const pressNext = () => fireEvent.press(screen.getByRole('button', { name: 'Next' }));

test('pressing "Next" submits the MAC address of the selected hub', async () => {
  const store = await open();
  act(() => {
    discoveryListeners.onFound({ host: 'a', mac: 'old' });
    discoveryListeners.onFound({ host: 'b', mac: 'other' });
    discoveryListeners.onFound({ host: 'a', mac: MAC });
  });
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  expect(screen.queryByText('No found HC')).toBeNull();
  act(() => jest.advanceTimersByTime(5000));
  expect(discovery.stop).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('radio', { name: MAC }));
  expect(screen.getByRole('radio', { name: MAC })).toBeChecked();
  act(pressNext);
  expect(store.getState().hcConfig).toMatchObject({
    home: { id: 95 },
    mac: MAC,
    countCheckAuthorizedCode: 1,
  });
  screen.unmount();
  expect(stopListening).toHaveBeenCalledTimes(1);
});

test('leaving the page stops the search for hubs', async () => {
  await open();
  discovery.stop.mockClear();
  // After an error the phone reports that the search has ended, although the search goes on.
  act(() => discoveryListeners.onSearching(false));
  screen.unmount();
  expect(discovery.stop).toHaveBeenCalled();
});

test('an invalid MAC address is not submitted', async () => {
  const store = await open();
  pressNext();
  expect(dialog.message).toBe(hcStrings.errorMacEmpty);
  fireEvent.changeText(screen.getByLabelText('MAC'), '0200');
  pressNext();
  expect(dialog.message).toBe(hcStrings.errorMacInvalid);
  expect(store.getState().hcConfig.mac).toBeUndefined();
  fireEvent.changeText(screen.getByLabelText('MAC'), '02:00-');
  expect(screen.getByLabelText('MAC').props.value).toBe('02:00');
});
