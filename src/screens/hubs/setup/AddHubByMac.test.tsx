import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { hubDiscovery } from '@/platform/network/hubDiscovery';
import type { HubDiscoveryListeners } from '@/platform/network/hubDiscovery.types';
import { configureStore } from '@/store/configureStore';
import { hcStrings } from '@/strings';
import { AddHubByMac } from './AddHubByMac';

const MAC = '02:00:00:00:00:AB';
let network: HubDiscoveryListeners;
const stopListening = jest.fn();
const browser = {
  start: jest.spyOn(hubDiscovery, 'start').mockImplementation(() => network.onSearching(true)),
  stop: jest.spyOn(hubDiscovery, 'stop').mockImplementation(() => network.onSearching(false)),
};
jest.spyOn(hubDiscovery, 'listen').mockImplementation((listeners) => {
  network = listeners;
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
const next = () => fireEvent.press(screen.getByRole('button', { name: 'Next' }));

test('a hub found on the local network can be selected, and its MAC is sent as announced', async () => {
  const store = await open();
  act(() => {
    network.onFound({ host: 'a', mac: 'old' });
    network.onFound({ host: 'b', mac: 'other' });
    network.onFound({ host: 'a', mac: MAC });
  });
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  expect(screen.queryByText('No found HC')).toBeNull();
  act(() => jest.advanceTimersByTime(5000));
  expect(browser.stop).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('radio', { name: MAC }));
  expect(screen.getByRole('radio', { name: MAC })).toBeChecked();
  act(next);
  expect(store.getState().hcConfig).toMatchObject({
    home: { id: 95 },
    mac: MAC,
    countCheckAuthorizedCode: 1,
  });
  screen.unmount();
  expect(stopListening).toHaveBeenCalledTimes(1);
});

test('leaving the page stops the search, even after an error', async () => {
  await open();
  browser.stop.mockClear();
  // After an error the phone reports that the search has ended, but it goes on.
  act(() => network.onSearching(false));
  screen.unmount();
  expect(browser.stop).toHaveBeenCalled();
});

test('an invalid MAC is not sent', async () => {
  const store = await open();
  next();
  expect(dialog.message).toBe(hcStrings.errorMacEmpty);
  fireEvent.changeText(screen.getByLabelText('MAC'), '0200');
  next();
  expect(dialog.message).toBe(hcStrings.errorMacInvalid);
  expect(store.getState().hcConfig.mac).toBeUndefined();
  fireEvent.changeText(screen.getByLabelText('MAC'), '02:00-');
  expect(screen.getByLabelText('MAC').props.value).toBe('02:00');
});
