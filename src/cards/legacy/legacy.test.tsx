/*
 * Tests the older cards and their panels through what a user can press and read. Cards are tapped
 * by their accessible name and the values passed to the callbacks are compared with exact lists,
 * so a missing or extra report fails too. The tests cover the three uses of a card: as an editor,
 * as a control and in select mode.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { cloneElement, type ReactElement } from 'react';
import { View } from 'react-native';
import {
  DeviceCurtain,
  DeviceDimmer,
  DeviceFan,
  DeviceFan5Level,
  DeviceOnOff,
  DeviceSensor,
  DeviveRGB,
} from '../scenes/sceneCards';
import { LegacyCurtainPanel } from './LegacyCurtainPanel';
import { LegacyDimmerPanel } from './LegacyDimmerPanel';
import { LegacyFanSpeedPanel } from './LegacyFanSpeedPanel';

beforeEach(() => {
  jest.useFakeTimers();
  // Reports a position at once, since the frame opens a menu or panel only after the tile has been
  // measured.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(10, 300, 108, 108));
});
/**
 * `act` lets React apply the state updates that the timers cause before the test goes on.
 */
const pass = (ms: number): void => act(() => jest.advanceTimersByTime(ms));
const press = (name: string | RegExp, role: 'button' | 'radio' = 'button') =>
  fireEvent.press(screen.getByRole(role, { name }));

const onOff = (on: boolean) => ({ command: 'OnOff', params: { on } });

// Each row has a name, a card and the reports expected from successive taps. The extra `unit`
// field checks that a change keeps fields it doesn't concern.
test.each<[string, ReactElement<object>, unknown[]]>([
  ['a switch', <DeviceOnOff key="" />, [onOff(true), onOff(false)]],
  [
    'a fan',
    <DeviceFan key="" val={{ level: '0', unit: 'x' }} />,
    [
      { level: '3', state: 'on', unit: 'x' },
      { level: '0', state: 'off', unit: 'x' },
    ],
  ],
  ['a fan with five speeds', <DeviceFan5Level key="" val={{ level: '0' }} />, [{ level: '4', state: 'on' }]],
  [
    'a lamp',
    <DeviceDimmer key="" />,
    [
      { OnOff: { on: false }, Brightness: { brightness: 0 } },
      { OnOff: { on: true }, Brightness: { brightness: 100 } },
    ],
  ],
  ['a curtain', <DeviceCurtain key="" val={{ level: '3' }} />, [{ level: '0', state: 'off' }]],
  [
    'a colour light',
    <DeviveRGB key="" val={{ rgb: 'ff:00:00' }} />,
    [
      { rgb: '00:00:00', state: 'off' },
      { rgb: 'ff:00:00', state: 'on' },
    ],
  ],
])('used as an editor, %s reports its value', (_name, card, reports) => {
  const onChange = jest.fn();
  render(cloneElement(card, { deviceName: 'Device', onChange } as object));
  // Taps once for each expected report. The pattern matches only the start of the name, because
  // the tile's label continues with its status title.
  for (const _report of reports) press(/^Device/);
  expect(onChange.mock.calls.flat()).toEqual(reports);
});

test('a switch card keeps its old state until its parent passes a new one', () => {
  const onControl = jest.fn();
  const card = (on: boolean): ReactElement => (
    <DeviceOnOff deviceName="Device" isControl states={{ OnOff: { on } }} onControl={onControl} />
  );
  const { rerender } = render(card(true));
  press(/^Device/);
  // The text 'on' is a fixed title, not the state: it is found below even with `on: false`. Its
  // absence means that the spinner has taken its place.
  expect(screen.queryByText('on')).toBeNull();
  rerender(card(false));
  screen.getByText('on');
  press(/^Device/);
  // No new states follow the second tap, so here only the time limit can end the spinner.
  pass(15000);
  screen.getByText('on');
  expect(onControl.mock.calls.flat()).toEqual([onOff(false), onOff(true)]);
});

test('a device card passes the commands from its panel to `onControl`', () => {
  const sent: unknown[] = [];
  const card = {
    deviceName: 'Device',
    isControl: true,
    onControl: (value: unknown) => sent.push(value),
  };
  // The tap opens the card's panel, so the presses that follow reach the controls inside it.
  const open = (element: ReactElement) => {
    render(element);
    press(/^Device/);
  };
  open(<DeviceFan {...card} />);
  press('2', 'radio');
  screen.unmount();
  open(<DeviceDimmer {...card} states={{ OnOff: { on: true }, Brightness: { brightness: 40 } }} />);
  // The lamp is on, so the power button asks for off. The expected command is a plain switch
  // command without a brightness.
  press('On/Off');
  screen.unmount();
  open(<DeviceCurtain {...card} />);
  press('Shut');
  screen.unmount();
  open(<DeviveRGB {...card} />);
  press('Cyan');
  // Two colours are pressed, but the list below has one entry for them, the one for red.
  press('Red');
  expect(sent).toEqual([
    { level: '2', state: 'on' },
    onOff(false),
    { level: '-1', state: 'off' },
    { rgb: 'ff:00:00', state: 'on' },
  ]);
});

test('used as editors, device panels report each change', () => {
  const onChange = jest.fn();
  const editor = { statusTitle: 'Level', onChange };
  render(<LegacyCurtainPanel {...editor} val={{ level: '5', unit: 'x' }} />);
  // The second 'Shut' reports level 6 again instead of going further, and 'Stop' keeps the level
  // and only adds a state.
  for (const name of ['Shut', 'Shut', 'Open', 'Stop']) press(name);
  // `splice(0)` also empties the record of calls, so the next panel is compared with its own
  // reports only.
  expect(onChange.mock.calls.splice(0).flat()).toEqual([
    { level: '6', unit: 'x' },
    { level: '6', unit: 'x' },
    { level: '5', unit: 'x' },
    { level: '5', unit: 'x', state: 'stop' },
  ]);

  screen.unmount();
  render(<LegacyFanSpeedPanel {...editor} val={{ level: '1' }} numberOffSpeed={4} routeDuration={4000} />);
  // The first '1' is already the current speed and the second '3' repeats the one before, so
  // neither is reported.
  for (const speed of ['1', '3', '3', '0']) press(speed, 'radio');
  expect(onChange.mock.calls.splice(0).flat()).toEqual([
    { level: '3', state: 'on' },
    { level: '0', state: 'off' },
  ]);

  const states = (brightness: number) => ({ OnOff: { on: brightness > 0 }, Brightness: { brightness } });
  screen.unmount();
  render(<LegacyDimmerPanel {...editor} states={states(40)} />);
  press('On/Off');
  press('On/Off');
  // Switching on again gives the maximum of 100, not the earlier 40, because the panel doesn't
  // remember the level from before it was switched off.
  expect(onChange.mock.calls.flat()).toEqual([states(0), states(100)]);
  screen.getByText('Level');
});

test('in select mode, a press on a sensor selects or deselects the sensor', () => {
  const onChangeSelect = jest.fn();
  const onSelectHistory = jest.fn();
  const card = { deviceName: 'Device', onChangeSelect, onSelectHistory };
  const { rerender } = render(<DeviceSensor {...card} selectMode />);
  press(/^Device/);
  press(/^Device/);
  expect(onChangeSelect.mock.calls).toEqual([[true], [false]]);
  rerender(<DeviceSensor {...card} />);
  // Outside select mode a sensor opens its menu on a long press, even though `isControl` isn't
  // set.
  fireEvent(screen.getByRole('button', { name: /^Device/ }), 'longPress');
  press('history');
  expect(onSelectHistory).toHaveBeenCalledTimes(1);
});
