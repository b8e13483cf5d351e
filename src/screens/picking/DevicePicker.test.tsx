/*
 * Renders the device picker on a store filled with a small home. The first test checks which
 * devices the options leave out and in which order the rest appear, and the second follows a
 * selection through ticking, searching and confirming.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import type { ComponentProps } from 'react';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { configureStore } from '@/store/configureStore';
import { groupStrings } from '@/strings';
import { DevicePicker } from './DevicePicker';

/**
 * The fields come last, so they can replace the defaults, as the sensor does with `type`.
 */
const lamp = (devid: string, fields: object) => ({
  devid,
  name: devid,
  type: 'SWITCH',
  traits: [{ name: 'OnOff', is_main: 1 }],
  ...fields,
});
/**
 * The ids mix numbers and texts on purpose of the comparison: "Stove" has room '2', while the room
 * itself has 2. The room id -1 belongs to no room here. Both remotes share the `devid` "box", so
 * only `remoteid` tells them apart.
 */
const home = {
  floors: [
    { floorid: 1, name: 'Ground' },
    { floorid: 2, name: 'Attic' },
  ],
  rooms: [
    { roomid: 1, floorid: 1, name: 'Hall' },
    { roomid: 2, floorid: 1, name: 'Kitchen' },
    { roomid: 3, floorid: 2, name: 'Loft' },
  ],
  devices: [
    lamp('Lamp', { roomid: 1 }),
    lamp('Stove', { roomid: '2', groupid: 5 }),
    lamp('Fresh', { roomid: '-1' }),
    lamp('Sensor', { type: 'SENSOR', roomid: 3 }),
  ],
  remotes: ['TV', 'Radio'].map((name) => ({ devid: 'box', remoteid: name, type: 'IRV2', name, roomid: -1 })),
};

function open(parameters: ComponentProps<typeof DevicePicker>) {
  const store = configureStore(function* () {});
  // Each key of `home` becomes an action type, such as `config-floors`, so the keys have to match
  // the types that the store handles.
  for (const [type, payload] of Object.entries(home)) {
    store.dispatch({ type: `config-${type}`, cmd: 'sync', payload });
  }
  render(<DevicePicker {...parameters} />, withStore(store));
}
/** Finds elements on all tabs, even on those that aren't in front. */
const hidden = { includeHiddenElements: true };
/**
 * Tiles are found by their checkbox role, and their labels come in screen order: the devices
 * without a room first, then floor by floor.
 */
const names = () => screen.queryAllByRole('checkbox', hidden).map((tile) => tile.props.accessibilityLabel);

// The first case leaves out the lamp by its `devid`, and the sensor isn't offered as an output. In
// the group cases, group 5 removes "Stove", while a group without an id removes nothing. In the
// last case the text '1' excludes the room with the number 1, and with it "Lamp".
test.each([
  [
    { typeSelect: 'ruleSelectDeviceOut', withOutDevice: [{ devid: 'Lamp' }] },
    ['Fresh', 'TV', 'Radio', 'Stove'],
  ],
  [{ typeSelect: 'group', withOutGroup: { groupid: 5 } }, ['Fresh', 'Lamp']],
  [{ typeSelect: 'group', withOutGroup: {} }, ['Fresh', 'Lamp', 'Stove']],
  [{ typeSelect: 'room', withOutRoom: { roomid: '1' } }, ['Fresh', 'TV', 'Radio', 'Stove', 'Sensor']],
])('with the props %j, the device picker offers %j', (parameters, offered) => {
  open(parameters);
  expect(names()).toEqual(offered);
});

test('the device picker returns the devices in the order of their selection', () => {
  jest.useFakeTimers();
  const onDoneSelectDevice = jest.fn();
  const alert = jest.fn<void, [AlertOptions]>();
  overlays.customAlert = { alert, close() {} };
  open({ onDoneSelectDevice });

  // Pressing Done with nothing chosen has to show the message.
  fireEvent.press(screen.getByRole('button', { name: /Done/ }));
  expect(alert.mock.calls[0][0].message).toBe(groupStrings.errorNotSelectDevice);
  const tick = (name: string) => fireEvent.press(screen.getByLabelText(name, hidden));
  // "TV" is ticked twice and so drops out again, which leaves "Stove", "Radio" and "Lamp".
  for (const name of ['Stove', 'TV', 'Radio', 'Lamp', 'TV']) tick(name);
  // The search hides "Stove" and "Lamp", yet both must still be returned at the end, since a
  // filter may not change the selection.
  fireEvent.changeText(screen.getByPlaceholderText(groupStrings.inputSearch), 'rad');
  expect(names()).toEqual(['Radio']);
  expect(screen.getByLabelText('Radio', hidden)).toBeChecked();
  act(() => jest.advanceTimersByTime(600));
  fireEvent.press(screen.getByRole('button', { name: /Done/ }));
  expect(onDoneSelectDevice.mock.calls[0][0].map(({ name }: { name: string }) => name)).toEqual([
    'Stove',
    'Radio',
    'Lamp',
  ]);
});
