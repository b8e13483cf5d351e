import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { FoundPlace } from '@/platform/phone/geocoder.types';
import { AddressSearch } from './AddressSearch';

let mockRespond: (places: FoundPlace[]) => void;
jest.mock('@/platform/phone/geocoder', () => ({
  geocodeAddress: () =>
    new Promise((resolve) => {
      mockRespond = resolve;
    }),
}));

test('ignores search results that arrive after the search field was cleared', async () => {
  jest.useFakeTimers();
  render(<AddressSearch onChoose={() => {}} />);
  const type = async (text: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('Address'), text);
    await act(() => jest.advanceTimersByTimeAsync(300));
  };
  const places = [{ formattedAddress: 'Mill Road 1', position: { lat: 1, lng: 2 } }] as FoundPlace[];
  expect(screen.queryByLabelText('Clear')).toBeNull();

  await type('Mill');
  await act(async () => mockRespond(places));
  screen.getByText('Mill Road 1');

  await type('Mill R');
  fireEvent.press(screen.getByLabelText('Clear'));
  await act(async () => mockRespond(places));
  expect(screen.getByPlaceholderText('Address').props.value).toBe('');
  expect(screen.queryByText('Mill Road 1')).toBeNull();

  await type('Mill');
  await act(async () => mockRespond(places));
  await type('Mill R');
  fireEvent.press(screen.getByText('Mill Road 1'));
  await act(async () => mockRespond(places));
  expect(screen.queryByText('Mill Road 1')).toBeNull();
});
