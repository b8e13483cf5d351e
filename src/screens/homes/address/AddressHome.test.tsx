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

// A map that moves at once, and ends up slightly beside its target as real maps do.
jest.mock('@/platform/map/HomeMap', () => ({
  HomeMap: ({ ref, start, onRest }: HomeMapProps) => {
    const { useEffect, useImperativeHandle } = jest.requireActual<typeof import('react')>('react');
    const rest = ({ latitude, longitude }: Coordinates) =>
      onRest({ latitude: latitude + 0.00002, longitude });
    useImperativeHandle(ref, () => ({ moveTo: rest }));
    useEffect(() => rest(start), []);
    return null;
  },
}));
const mockPhone = { latitude: 48.5, longitude: 9.25 };
jest.mock('@/platform/phone/position', () => ({
  getPosition: async () => ({ coords: { ...mockPhone } }),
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

test("the map starts at the phone's position, even if it loads after the position is known", async () => {
  await open('authorized');
  screen.getByDisplayValue('48.50000, 9.25000');
});

test('asks for the location permission again after the user has dismissed the question', async () => {
  jest.spyOn(permissions, 'request').mockResolvedValueOnce('authorized');
  await open('denied');
  screen.getByDisplayValue('48.50000, 9.25000');
});

test('without a places service the user types the address and its coordinates', async () => {
  await open('denied');
  const pressDone = () => {
    // The button ignores a second press right after the first.
    jest.advanceTimersByTime(500);
    fireEvent.press(screen.getByText(/Done/));
    return dialogs.at(-1)?.message;
  };
  expect(pressDone()).toBe("You don't select your address");

  const place = screen.getByLabelText('Latitude, longitude');
  const typePlace = (text: string) => {
    fireEvent.changeText(place, text);
    fireEvent(place, 'blur');
  };
  fireEvent.changeText(screen.getByLabelText('Address'), '1 Lake road');
  expect(pressDone()).toBe(homeStrings.errorLocationIsNull);
  for (const noPlace of ['91, 0', 'somewhere', '21.5,']) {
    typePlace(noPlace);
    dialogs.length = 0;
    expect([noPlace, pressDone()]).toEqual([noPlace, homeStrings.errorLocationIsNull]);
  }
  typePlace('21.5, -105.25');
  pressDone();
  expect(onDone).toHaveBeenCalledWith(
    expect.objectContaining({ name: '1 Lake road', geometry: { location: { lat: 21.5, lng: -105.25 } } }),
  );
  expect(back).toHaveBeenCalledTimes(1);
});

test('shows the places around the pin, even if an older response arrives last', async () => {
  settings.mapsUrl = 'http://maps';
  const answers: ((name: string) => void)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    () =>
      new Promise((resolve) => {
        answers.push((name) => resolve({ json: async () => ({ results: [{ name }] }) } as Response));
      }),
  );
  await open('authorized');
  mockPhone.latitude = 50;
  await act(async () => fireEvent.press(screen.getByLabelText('My location')));
  await act(async () => answers.at(-1)?.('Lake Café'));
  screen.getByText('Lake Café');
  await act(async () => answers.at(-2)?.('Mill Café'));
  screen.getByText('Lake Café');
});
