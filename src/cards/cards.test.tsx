import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { StyleSheet, Text, Vibration, View } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { type Overlays, overlays } from '@/handles/overlays';
import type { AppAction } from '@/store/appAction';
import { type RootState, rootReducer } from '@/store/rootState';
import { publishStore } from '@/store/storeHandle';
import type { States } from '@/store/types';
import { commonStrings } from '@/strings';
import { Alert } from '@/ui';
import {
  BaseControl,
  DeviceCamera,
  type DeviceCardProps,
  DeviceSelect,
  getComponentDevice,
  MoreMenu,
  Overlay,
} from '.';

const initial = rootReducer(undefined, { type: '' });
const homeConfig = { ...initial.homeConfig, users: [{ admin: 1, pin: '4821' }] };
const store = createStore((_state: RootState | undefined, _action: AppAction) => ({
  ...initial,
  homeConfig,
}));
publishStore(store);

let calls: unknown[];
const log =
  (name: string) =>
  (...values: unknown[]) => {
    calls.push(values.length > 0 ? [name, ...values] : name);
  };
const banners: string[] = [];

beforeEach(() => {
  jest.useFakeTimers();
  calls = [];
  jest.spyOn(Vibration, 'vibrate').mockImplementation(() => calls.push('vibrate'));
});

const publish =
  <Name extends keyof Overlays>(name: Name) =>
  (handle: Overlays[Name] | null) => {
    overlays[name] = handle ?? undefined;
  };
overlays.notify = { show() {}, hide() {}, pushNotify: ({ title }) => banners.push(title) };

const host = (card: React.ReactElement) => (
  <Provider store={store}>
    {card}
    <Overlay ref={publish('overlay')} />
    <MoreMenu ref={publish('moreMenu')} />
    <Alert ref={publish('LearnIr')} />
  </Provider>
);

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function renderCard(type: string, props: Partial<DeviceCardProps> = {}) {
  const device = { type, traits: [{ name: 'PirAlarm' }] };
  const Card = getComponentDevice(device);
  const card = (changed: Partial<DeviceCardProps>) =>
    host(
      <Card
        device={device}
        deviceName={'Device\nHall'}
        statusTitle="Fine"
        onControl={log('control')}
        onRefreshState={log('refresh')}
        onDeviceWakeup={log('wakeup')}
        onSelectHistory={log('history')}
        {...props}
        {...changed}
      />,
    );
  const { rerender } = render(card({}));
  return (changed: Partial<DeviceCardProps>) => rerender(card(changed));
}

const tile = () => screen.getByRole('button', { name: /^Device, Hall/ });
const tap = () => fireEvent.press(tile());

test('a curtain looks the same whether a scene or its panel has closed it', () => {
  const device = { type: 'CURTAIN', traits: [{ name: 'Level', max: 100 }] };
  const changeCard = renderCard('CURTAIN', { device });
  const [open, closedByScene, closedByPanel] = [50, 99, 100].map((level) => {
    changeCard({ states: { Level: { level } } });
    return StyleSheet.flatten(tile().props.style).backgroundColor;
  });
  expect(closedByScene).toBe(closedByPanel);
  expect(closedByScene).not.toBe(open);
});

const command = (name: string, params: object) => ['control', { command: name, params }];

test.each<[string, States, offline: unknown[], withoutStates: unknown[], withStates: unknown[]]>([
  [
    'SWITCH',
    { OnOff: { on: false } },
    ['vibrate', 'wakeup'],
    ['vibrate', 'refresh'],
    ['vibrate', command('OnOff', { on: true })],
  ],
  [
    'DOORLOCK',
    { LockUnlock: { lock: 1 } },
    ['vibrate', 'wakeup'],
    ['vibrate', 'refresh'],
    ['vibrate', command('LockUnlock', { lock: false })],
  ],
  ['SENSOR', { PirAlarm: {} }, ['wakeup'], ['refresh'], []],
  ['INPUT', { OnOff: {} }, ['wakeup'], ['refresh'], []],
  ['CAMERA', {}, ['vibrate', 'wakeup'], ['vibrate'], ['vibrate']],
  ['SPEAKER', {}, ['vibrate', 'wakeup'], ['vibrate'], ['vibrate', 'control']],
  ['IR', {}, ['control', 'vibrate', 'wakeup'], ['control', 'vibrate'], ['control', 'vibrate']],
  ['TESSO', {}, ['control'], ['control'], ['control']],
  ['QXYALELOCK', {}, ['wakeup'], [], []],
])(
  'a tap on a card of type %s with states %j calls %j offline, %j without states, and otherwise %j',
  (type, states, offline, withoutStates, withStates) => {
    const tapWith = (props: Partial<DeviceCardProps>) => {
      calls = [];
      renderCard(type, props);
      tap();
      screen.unmount();
      return calls;
    };
    expect(tapWith({ states, isOffline: true })).toEqual(offline);
    expect(tapWith({ states: undefined })).toEqual(withoutStates);
    expect(tapWith({ states })).toEqual(withStates);
  },
);

test.each<[string, unknown[]]>([
  ['SWITCH', ['vibrate', command('OnOff', { on: true })]],
  ['DOORLOCK', ['vibrate', command('LockUnlock', { lock: true })]],
  ['SENSOR', []],
  ['SPEAKER', ['vibrate', 'control']],
])("a tap on a card of type %s has the right effect if the state can't be requested", (type, expected) => {
  calls = [];
  renderCard(type, { states: undefined, canRefreshState: () => false });
  tap();
  expect(calls).toEqual(expected);
});

test.each(['SPEAKER', 'IR'])(
  'a tap on a card of type %s opens the device without showing a spinner',
  (type) => {
    renderCard(type, { states: {}, renderLoading: true });
    tap();
    expect(tile()).toHaveAccessibleName('Device, Hall, Fine');
    pass(600);
    tap();
    expect(calls.filter((call) => call !== 'vibrate')).toHaveLength(2);
  },
);

test('a door lock shows as unknown if it has reported just its battery level', () => {
  const show = renderCard('DOORLOCK', { states: { Battery: { battery: 5 } }, renderLoading: true });
  expect(tile()).toHaveAccessibleName('Device, Hall, Unknown');
  tap();
  expect(calls).toEqual(['vibrate', 'refresh']);
  show({ states: { LockUnlock: { lock: true }, Battery: { battery: 37 } } });
  screen.getByText('⚡37%');
  show({ states: { LockUnlock: { lock: true }, Battery: { battery: 12 } } });
  screen.getByText('⚡12%');
});

test('a second tap on a switch within 500 ms sends no command', () => {
  const show = renderCard('SWITCH', { states: { OnOff: { on: false } } });
  const sent = () => calls.filter((call) => call !== 'vibrate').length;
  tap();
  show({ states: { OnOff: { on: true } } });
  pass(300);
  tap();
  expect(sent()).toBe(1);
  pass(300);
  tap();
  expect(sent()).toBe(2);
  pass(600);
  tap();
  expect(sent()).toBe(2);
});

test.each([
  ['quick', 0],
  ['slow', 600],
])("a %s tap that was meant to lock a door doesn't unlock it if the door has just locked itself", (_, ms) => {
  const show = renderCard('DOORLOCK', { states: { LockUnlock: { lock: false } } });
  pass(500);
  fireEvent(tile(), 'touchStart');
  show({ states: { LockUnlock: { lock: true } } });
  pass(ms);
  tap();
  expect(calls).toEqual([]);
  pass(500);
  fireEvent(tile(), 'touchStart');
  tap();
  expect(calls).toEqual(['vibrate', command('LockUnlock', { lock: false })]);
});

test("an impatient second tap doesn't unlock the door that the first one has just locked", () => {
  const show = renderCard('DOORLOCK', { states: { LockUnlock: { lock: false } } });
  fireEvent(tile(), 'touchStart');
  tap();
  pass(1800);
  show({ states: { LockUnlock: { lock: true } } });
  pass(150);
  fireEvent(tile(), 'touchStart');
  tap();
  expect(calls).toEqual(['vibrate', command('LockUnlock', { lock: true })]);
});

test('a click unlocks a door that has locked itself since the last touch', () => {
  const show = renderCard('DOORLOCK', { states: { LockUnlock: { lock: false } } });
  fireEvent(tile(), 'touchStart');
  pass(1000);
  show({ states: { LockUnlock: { lock: true } } });
  pass(500);
  tap();
  expect(calls).toEqual(['vibrate', command('LockUnlock', { lock: false })]);
});

test.each<[string, Partial<DeviceCardProps>, ms: number]>([
  ['the device reports other states', { states: { LockUnlock: { lock: false } } }, 0],
  ['the prop `verisonStates` changes', { verisonStates: 0 }, 0],
  ['15 seconds have passed', {}, 15000],
])('the card shows its spinner until %s', (_name, changes, ms) => {
  const show = renderCard('DOORLOCK', { states: { LockUnlock: { lock: true } }, renderLoading: true });
  tap();
  expect(tile()).toHaveAccessibleName('Device, Hall, Loading');
  show({ states: { LockUnlock: { lock: true } } });
  pass(14999);
  expect(tile()).toHaveAccessibleName('Device, Hall, Loading');
  show({ states: { LockUnlock: { lock: true } }, ...changes });
  if (ms) pass(ms - 14999);
  expect(tile()).toHaveAccessibleName('Device, Hall, Fine');
});

test('a door lock that reports nothing after a command is asked for its state once', () => {
  const show = renderCard('DOORLOCK', { states: { LockUnlock: { lock: true } }, renderLoading: true });
  tap();
  pass(60_000);
  expect(calls).toEqual(['vibrate', command('LockUnlock', { lock: false }), 'refresh']);
  show({ states: undefined });
  calls = [];
  tap();
  pass(60_000);
  expect(calls).toEqual(['vibrate', 'refresh']);
});

test.each<[string, isGone: boolean, expected: string[]]>([
  [
    'a door lock that reports nothing after a command is asked for its state even if its tile has unmounted',
    false,
    ['refresh'],
  ],
  ['a door lock is not asked for its state after the user has left the home', true, []],
])('%s', (_, isGone, expected) => {
  renderCard('DOORLOCK', { states: { LockUnlock: { lock: true } }, isGone: () => isGone });
  tap();
  screen.unmount();
  calls = [];
  pass(1000);
  expect(calls).toEqual([]);
  pass(60_000);
  expect(calls).toEqual(expected);
});

test('a card stops waiting for a report if its command throws', () => {
  renderCard('DOORLOCK', {
    states: { LockUnlock: {} },
    renderLoading: true,
    onControl: () => {
      throw new Error('no connection');
    },
  });
  tap();
  expect(tile()).toHaveAccessibleName('Device, Hall, Fine');
});

test('a tap on a protected device sends its command after the right PIN', () => {
  const card = { isProtectedDevice: true, currentPinCode: '4821' };
  const show = renderCard('DOORLOCK', { ...card, states: { LockUnlock: { lock: false } } });
  tap();
  calls = [];
  const type = (digits: string) => fireEvent.changeText(screen.getByLabelText('Enter PIN code'), digits);
  type('482');
  expect(banners).toEqual([]);
  type('4822');
  expect(screen.getByText(commonStrings.pinCodeIsWrong)).toBeTruthy();
  type('1');
  expect(screen.queryByText(commonStrings.pinCodeIsWrong)).toBeNull();
  type('1111');
  expect(screen.getByText(commonStrings.pinCodeIsWrong)).toBeTruthy();
  expect(banners).toEqual([]);
  show({ states: { LockUnlock: { lock: true } } });
  type('4821');
  expect(calls).toEqual([]);
  pass(1000);
  expect(calls).toEqual([command('LockUnlock', { lock: true })]);
  expect(screen.queryByText('Enter PIN code')).toBeNull();
});

test('a tap on a protected device asks for the PIN even before the PIN is loaded', () => {
  renderCard('DOORLOCK', { isProtectedDevice: true, states: { LockUnlock: { lock: false } } });
  tap();
  expect(calls).toEqual(['vibrate']);
  expect(screen.getByLabelText('Enter PIN code')).toBeTruthy();
});

function Lamp() {
  const [level, setLevel] = useState(1);
  return (
    <>
      <BaseControl
        deviceName={'Device\nHall'}
        states={{}}
        popUpControl
        renderContent={() => <Text>{`Level ${level}`}</Text>}
      />
      <Text onPress={() => setLevel(2)}>brighter</Text>
    </>
  );
}

test('an open device panel updates when its card re-renders', () => {
  render(host(<Lamp />));
  tap();
  screen.getByText('Level 1');
  fireEvent.press(screen.getByText('brighter', { includeHiddenElements: true }));
  screen.getByText('Level 2');
});

test("a long press opens the menu of the card's actions", () => {
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(10, 300, 108, 108));
  renderCard('SENSOR');
  fireEvent(tile(), 'longPress');
  expect(screen.getAllByRole('button', { name: /^(Schedule|History|Information)$/ })).toHaveLength(2);
  fireEvent.press(screen.getByRole('button', { name: 'History' }));
  expect(calls).toEqual(['history']);
});

test('a press on a tile calls the latest `onPress`', () => {
  const { rerender } = render(<DeviceCamera onPress={log('old')} />);
  rerender(<DeviceCamera onPress={log('new')} />);
  fireEvent.press(screen.getByRole('button', { name: 'Camera' }));
  expect(calls).toEqual(['new']);
});

test('a selectable tile ignores presses while a choice is being saved', () => {
  const saves: [boolean, () => void][] = [];
  render(<DeviceSelect deviceName="Lamp" selectLoading onChangeSelect={(...choice) => saves.push(choice)} />);
  const lamp = () => screen.getByRole('checkbox', { name: /^Lamp/ });
  fireEvent.press(lamp());
  fireEvent.press(lamp());
  expect(saves.map(([isSelect]) => isSelect)).toEqual([true]);
  expect(lamp()).toHaveAccessibleName('Lamp, Loading');
  act(saves[0][1]);
  expect(lamp()).toBeChecked();
  fireEvent.press(lamp());
  expect(saves.map(([isSelect]) => isSelect)).toEqual([true, false]);
});
