import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type RefObject } from 'react';
import { Text } from 'react-native';
import type { DeviceRecord } from '@/store/types';
import { EngineerDevicePage } from './EngineerDevicePage';

test('"select all" covers only the devices that match the search and the filter', () => {
  const lamp: DeviceRecord = { devid: 1, name: 'Lamp', type: 'SWITCH' };
  const fan: DeviceRecord = { devid: 2, name: 'Fan', type: 'FAN' };
  const listed = createRef() as RefObject<DeviceRecord[]>;
  const page = (filter: string) => (
    <EngineerDevicePage
      tabLabel="Hall"
      sections={[{ key: '1', title: 'Hall', devices: [lamp, fan] }]}
      filter={filter}
      renderDevice={({ name }) => <Text>{name}</Text>}
      isShown
      listed={listed}
    />
  );
  const { rerender } = render(page('-1'));
  expect(listed.current).toEqual([lamp, fan]);
  rerender(page('FAN'));
  expect(listed.current).toEqual([fan]);
  rerender(page('-1'));
  fireEvent.changeText(screen.getByLabelText('Search device'), 'lam');
  expect(listed.current).toEqual([lamp]);
});
