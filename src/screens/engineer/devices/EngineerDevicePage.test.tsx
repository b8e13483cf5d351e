/*
 * Renders one page, changes its filter and search text in turn, and checks after each step what
 * the page has written to the ref it shares with its parent.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type RefObject } from 'react';
import { Text } from 'react-native';
import type { DeviceRecord } from '@/store/types';
import { EngineerDevicePage } from './EngineerDevicePage';

test('`listedDevices` contains the devices that match the filter and the search text', () => {
  const lamp: DeviceRecord = { devid: 1, name: 'Lamp', type: 'SWITCH' };
  const fan: DeviceRecord = { devid: 2, name: 'Fan', type: 'FAN' };
  // `createRef` starts with null, which the cast hides from the type checker. The page has to fill
  // it during the first render.
  const listedDevices = createRef() as RefObject<DeviceRecord[]>;
  const page = (filter: string) => (
    <EngineerDevicePage
      tabLabel="Hall"
      sections={[{ key: '1', title: 'Hall', devices: [lamp, fan] }]}
      filter={filter}
      renderDevice={({ name }) => <Text>{name}</Text>}
      isShown
      listedDevices={listedDevices}
    />
  );
  const { rerender } = render(page('-1'));
  expect(listedDevices.current).toEqual([lamp, fan]);
  rerender(page('FAN'));
  expect(listedDevices.current).toEqual([fan]);
  // Removes the type filter again, so that the search alone has to drop the fan. 'lam' finds
  // 'Lamp' despite the capital.
  rerender(page('-1'));
  fireEvent.changeText(screen.getByLabelText('Search device'), 'lam');
  expect(listedDevices.current).toEqual([lamp]);
});
