import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { settings } from '@/platform/environment/settings';
import type { Coordinates, HomeMapProps } from '@/platform/map/HomeMap.types';
import { permissions } from '@/platform/phone/permissions';
import type { PermissionState } from '@/platform/phone/permissions.types';
import { homeStrings } from '@/strings';
import { AddressHome } from './AddressHome';

// Mocks a map that moves without animation and, like real maps, stops slightly beside its target.
jest.mock('@/platform/map/HomeMap', () => ({
  HomeMap: ({ ref, start, onMoveEnd }: HomeMapProps) => {
    const { useEffect, useImperativeHandle } = jest.requireActual<typeof import('react')>('react');
    const rest = ({ latitude, longitude }: Coordinates) =>
      onMoveEnd({ latitude: latitude + 0.00002, longitude });
    useImperativeHandle(ref, () => ({ moveTo: rest }));
    useEffect(() => rest(start), []);
    return null;
  },
}));
const mockPosition = { latitude: 48.5, longitude: 9.25 };
jest.mock('@/platform/phone/position', () => ({
  getPosition: async () => ({ coords: { ...mockPosition } }),
  watchPosition: () => () => {},
}));

const dialogs: AlertOptions[] = [];
const back = jest.fn();
const onDone = jest.fn();

async function open(access: PermissionState) {
  jest.useFakeTimers();
  jest.spyOn(permissions, 'check').mockResolvedValue(access);
  onDone.mockClear();
  overlays.customAlert = { alert: (options) => dialogs.push(options), close: () => {} };
  setRouter({ back } as Partial<WindowRouter> as WindowRouter);
  render(<AddressHome onDone={onDone} />, withStore());
  await act(async () => {});
}

test('the address map starts at the position of the phone', async () => {
  await open('authorized');
  screen.getByDisplayValue('48.50000, 9.25000');
});

test('the address map asks for the location permission if it has not been granted', async () => {
  jest.spyOn(permissions, 'request').mockResolvedValueOnce('authorized');
  await open('denied');
  screen.getByDisplayValue('48.50000, 9.25000');
});

test('an address can be entered with typed coordinates if place search is unavailable', async () => {
  await open('denied');
  const pressDone = () => {
    // The button ignores a second press right after the first.
    jest.advanceTimersByTime(500);
    fireEvent.press(screen.getByText(/Done/));
    return dialogs.at(-1)?.message;
  };
  expect(pressDone()).toBe("You don't select your address");

  const coordinatesField = screen.getByLabelText('Latitude, longitude');
  const typeCoordinates = (text: string) => {
    fireEvent.changeText(coordinatesField, text);
    fireEvent(coordinatesField, 'blur');
  };
  fireEvent.changeText(screen.getByLabelText('Address'), '1 Lake road');
  expect(pressDone()).toBe(homeStrings.errorLocationIsNull);
  for (const invalidText of ['91, 0', 'somewhere', '21.5,']) {
    typeCoordinates(invalidText);
    dialogs.length = 0;
    expect([invalidText, pressDone()]).toEqual([invalidText, homeStrings.errorLocationIsNull]);
  }
  typeCoordinates('21.5, -105.25');
  pressDone();
  expect(onDone).toHaveBeenCalledWith(
    expect.objectContaining({ name: '1 Lake road', geometry: { location: { lat: 21.5, lng: -105.25 } } }),
  );
  expect(back).toHaveBeenCalledTimes(1);
});

test('shows the places near the map pin even if an older response arrives later', async () => {
  settings.mapsUrl = 'http://maps';
  const responses: ((name: string) => void)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    () =>
      new Promise((resolve) => {
        responses.push((name) => resolve({ json: async () => ({ results: [{ name }] }) } as Response));
      }),
  );
  await open('authorized');
  mockPosition.latitude = 50;
  await act(async () => fireEvent.press(screen.getByLabelText('My location')));
  await act(async () => responses.at(-1)?.('Lake Café'));
  screen.getByText('Lake Café');
  await act(async () => responses.at(-2)?.('Mill Café'));
  screen.getByText('Lake Café');
});
