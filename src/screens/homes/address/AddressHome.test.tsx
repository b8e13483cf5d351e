import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { type AlertOptions, overlays } from '@/handles/overlays';
import type { HomeMapProps } from '@/platform/map/HomeMap.types';
import { configureStore } from '@/store/configureStore';
import { AddressHome } from './AddressHome';

// A map that is at once where it is sent.
jest.mock('@/platform/map/HomeMap', () => ({
  HomeMap: ({ ref, onRest }: HomeMapProps) => {
    jest.requireActual('react').useImperativeHandle(ref, () => ({ moveTo: onRest }));
    return null;
  },
}));

test('without a service for places the address and its place are typed', async () => {
  jest.useFakeTimers();
  const dialogs: AlertOptions[] = [];
  overlays.customAlert = { alert: (options) => dialogs.push(options), close: () => {} };
  const back = jest.fn();
  setRouter({ back } as Partial<WindowRouter> as WindowRouter);
  const onDone = jest.fn();
  render(
    <Provider store={configureStore(function* () {})}>
      <AddressHome location={{ latitude: 1, longitude: 2 }} onDone={onDone} />
    </Provider>,
  );
  await act(async () => {});
  fireEvent.press(screen.getByText(/Done/));
  expect(dialogs.at(-1)?.message).toBe("You don't select your address");

  const place = screen.getByLabelText('Latitude, longitude');
  const typePlace = (text: string) => {
    fireEvent.changeText(place, text);
    fireEvent(place, 'blur');
  };
  fireEvent.changeText(screen.getByLabelText('Address'), '1 Lake road');
  typePlace('21.5, -105.25');
  typePlace('91, 0');
  typePlace('somewhere');
  // A second press right after the first doesn't count.
  jest.advanceTimersByTime(500);
  fireEvent.press(screen.getByText(/Done/));
  expect(onDone).toHaveBeenCalledWith(
    expect.objectContaining({ name: '1 Lake road', geometry: { location: { lat: 21.5, lng: -105.25 } } }),
  );
  expect(back).toHaveBeenCalledTimes(1);
});
