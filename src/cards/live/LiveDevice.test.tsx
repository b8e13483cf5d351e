/*
 * Tests the tile that connects a device record to the store and the connection. The real cards are
 * replaced by one that draws nothing and records its props, so the tests read what a tile passes
 * down and call its callbacks directly. `renderTiles` builds a new store for each call and clears
 * the recorded renders, and the tests then dispatch reports or inspect the calls made.
 */
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { DeviceCardProps } from '@/cards';
import { connection } from '@/connection';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { changeStatusConnection, statusDevicesAct } from '@/store/actions/statusActions';
import { configureStore } from '@/store/configureStore';
import { Analitics } from '@/store/services/logs/Analitics';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { LiveDevice } from './LiveDevice';

/** Props of each render of a card, oldest first. */
const mockRenders: DeviceCardProps[] = [];
// Jest moves this call above the imports and lets the factory use only outer variables whose names
// start with `mock`, hence the name `mockRenders`.
jest.mock('@/cards', () => ({
  getComponentDevice: () => (props: DeviceCardProps) => {
    // Lets a test make a single tile fail by giving its device this type.
    if (props.device?.type === 'BROKEN') throw new Error('broken');
    mockRenders.push(props);
    return null;
  },
}));

const openers = { IRV2: jest.fn() };
const open = jest.fn();

function renderTiles(...devices: Partial<DeviceRecord>[]) {
  // Empties the array in place, because the mocked card keeps pushing to this same array.
  mockRenders.length = 0;
  open.mockClear();
  setRouter({ open } as Partial<WindowRouter> as WindowRouter);
  const store = configureStore(function* () {});
  Analitics.init(store);
  // The room's id is a number here but a string in `lamp`, so the expected title 'Hall' also
  // checks that the two forms match.
  store.dispatch({ type: 'config-rooms', cmd: 'sync', payload: [{ roomid: 1, name: 'Hall' }] });
  render(
    <Provider store={store}>
      {devices.map((device) => (
        <LiveDevice
          key={device.devid}
          device={device as DeviceRecord}
          width={100}
          withRoom
          openers={openers}
        />
      ))}
    </Provider>,
  );
  return store;
}

const lamp = {
  devid: 'lamp',
  type: 'SWITCH',
  name: 'Lamp',
  roomid: '1',
  traits: [{ name: 'OnOff', is_main: true }],
};
const on = { command: 'OnOff', params: { on: true } };

test('a report re-renders only the tile of its own device', () => {
  const store = renderTiles(lamp, { ...lamp, devid: 'fan', name: 'Fan', roomid: 2 });
  // The fan is in room 2, which the store doesn't have, so the second line of its title is empty.
  expect(mockRenders.map(({ deviceName, verisonStates }) => [deviceName, verisonStates])).toEqual([
    ['Lamp\nHall', -1],
    ['Fan\n', -1],
  ]);
  const states = { OnOff: { on: true } };
  act(() => void store.dispatch(statusDevicesAct([{ devid: 'fan', states }])));
  // Skips the two first renders. The lengths must match as well, so this proves that there was
  // exactly one more render, the fan's.
  expect(mockRenders.slice(2)).toMatchObject([
    { deviceName: 'Fan\n', states, isActive: true, statusTitle: 'On' },
  ]);
});

test('a tile that fails to render does not affect the other tiles', () => {
  // React logs an error thrown during a render, which would clutter the test output.
  const log = jest.spyOn(console, 'error').mockImplementation();
  renderTiles({ ...lamp, devid: 'broken', type: 'BROKEN' }, lamp);
  expect(mockRenders.at(-1)?.device?.devid).toBe('lamp');
  log.mockRestore();
});

test('a command that cannot be sent throws no error', async () => {
  const send = jest.spyOn(connection, 'controlDevices').mockRejectedValue(new Error('no network'));
  const store = renderTiles({ ...lamp, devid: 4711 });
  act(() => mockRenders[0].onControl?.(on));
  // Lets pending promise callbacks run, so that the rejected send is dealt with before the checks.
  await Promise.resolve();
  // The numeric id is sent as a string, while the usage count below keeps the number.
  expect(send.mock.calls).toEqual([['4711', on]]);
  expect(store.getState().analytics.counts.devices).toMatchObject([{ devid: 4711, count: 1 }]);
  send.mockRestore();
});

// Each row has a device type, the screen key expected from the router, and the list in which the
// tap is counted. Where the key is undefined, the function in `openers` must be called instead.
test.each([
  ['SPEAKER', 'tab_4', 'devices'],
  ['IR', 'irDetail', 'remotes'],
  ['IRV2', undefined, 'remotes'],
] as const)('a tap on a tile of type %s opens the right screen', (type, screen, counted) => {
  const store = renderTiles({ devid: 'box', remoteid: type === 'SPEAKER' ? undefined : 'remote', type });
  act(() => mockRenders[0].onControl?.());
  expect(open.mock.calls.map(([key]) => key)).toEqual(screen ? [screen] : []);
  expect(openers.IRV2).toHaveBeenCalledTimes(screen ? 0 : 1);
  expect(store.getState().analytics.counts[counted]).toHaveLength(1);
  if (type === 'SPEAKER') expect(store.getState().speakers.speakerSelect).toBe('box');
});

test('an offline device is woken only when the user agrees', () => {
  const wake = jest.spyOn(connection, 'wakeupDevices').mockResolvedValue({ success: false });
  // The replaced alert only stores its options, so the test can answer the question itself by
  // calling the right button.
  let dialog: AlertOptions | undefined;
  overlays.customAlert = {
    alert(options) {
      dialog = options;
    },
    close() {},
  };
  renderTiles(lamp);
  mockRenders[0].onDeviceWakeup?.();
  expect(dialog?.message).toBe(deviceStrings.confirmWakeupDevice);
  expect(wake).not.toHaveBeenCalled();
  dialog?.rightButton?.onPress?.();
  // The brackets stand for the list of calls, the arguments of the one call, and the array of ids
  // passed as its first argument.
  expect(wake.mock.calls).toEqual([[['lamp']]]);
});

test('a tile waits at most 15 seconds for the first state of its device', () => {
  jest.useFakeTimers();
  // A function, because each render records new props and the latest must be looked up again.
  const isFirstStatePending = () => mockRenders.at(-1)?.isFirstStatePending;
  renderTiles(lamp);
  expect(isFirstStatePending()).toBe(true);
  act(() => jest.advanceTimersByTime(15_000));
  expect(isFirstStatePending()).toBe(false);
  // The second round moves no timers, so only the dispatched action can end the wait.
  const store = renderTiles(lamp);
  expect(isFirstStatePending()).toBe(true);
  act(() => void store.dispatch(changeStatusConnection([{ areStatusesRead: true }])));
  expect(isFirstStatePending()).toBe(false);
});
