import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { Text } from 'react-native';
import { navigation, setActivePane, setRouter, type WindowRouter } from '@/handles/navigation';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { goBack } from './goBack';
import { PaneStack } from './PaneStack';

jest.mock('./screens', () => {
  const { Text: Label } = jest.requireActual<{ Text: typeof Text }>('react-native');
  const { useState } = jest.requireActual<typeof import('react')>('react');
  const { useUnsavedWarning } = jest.requireActual<typeof import('@/ui/editing/unsavedChanges')>(
    '@/ui/editing/unsavedChanges',
  );
  const RouteScreen = ({ route }: { route: { name: string } }) => {
    const [text, type] = useState(route.name);
    useUnsavedWarning(route.name === 'addOrEditRoom' || text !== route.name);
    return <Label onPress={() => type('typed')}>{text}</Label>;
  };
  return { RouteScreen };
});

const windowCalls: string[] = [];
const go = (step: () => void) => act(step);
const room = { roomid: 1, floorid: 1, name: 'Hall' };
const device = { devid: 'lamp', type: 'SWITCH' };

beforeEach(() => {
  jest.useFakeTimers();
  windowCalls.length = 0;
  setRouter({
    open: (key) => void windowCalls.push(key),
    back: () => void windowCalls.push('back'),
    currentKey: () => 'room',
  } as Partial<WindowRouter> as WindowRouter);
  render(
    <NavigationContainer>
      <PaneStack name="stackRooms" />
      <PaneStack name="rightNaviagtionSetting" />
    </NavigationContainer>,
  );
});

test('a screen that the pane cannot show opens in the whole window', () => {
  go(() => navigation.open('roomDetail', { room }));
  expect([navigation.currentKey(), windowCalls]).toEqual(['roomDetail', []]);
  screen.getByText('roomDetail');
  go(() => navigation.open('sortDevicesInRoom', { room }));
  expect(windowCalls).toEqual(['sortDevicesInRoom']);
});

test('a screen opened from outside a pane replaces the screens in the pane', () => {
  go(() => navigation.open('roomDetail', { room }));
  go(() => navigation.open('deviceInfo', { device }));
  go(() => navigation.back());
  expect(navigation.currentKey()).toBe('roomDetail');

  go(() => navigation.open('deviceInfo', { device }));
  setActivePane(undefined);
  go(() => navigation.open('roomDetail', { room }));
  go(() => navigation.back());
  expect([navigation.currentKey(), windowCalls]).toEqual(['introduceSettting', []]);
  // The pane has nothing left to close, so the window goes back.
  go(() => navigation.back());
  expect(windowCalls).toEqual(['back']);
});

test('pressing a pane with TalkBack makes it the active pane', () => {
  go(() => navigation.open('roomDetail', { room }));
  setActivePane(undefined);
  expect(navigation.currentKey()).toBe('room');
  fireEvent(screen.getByText('roomDetail'), 'clickCapture');
  expect(navigation.currentKey()).toBe('roomDetail');
});

test('opening a screen from outside a pane asks before unsaved input is discarded', () => {
  const questions: AlertOptions[] = [];
  overlays.customAlert = { alert: (options) => void questions.push(options), close() {} };
  const pressBeside = () => {
    setActivePane(undefined);
    go(() => navigation.open('roomDetail', { room }));
  };
  go(() => navigation.open('roomDetail', { room }));
  go(() => navigation.open('addOrEditRoom', { floor: { floorid: 1, name: 'Ground' }, room }));
  pressBeside();
  expect([questions.length, navigation.currentKey()]).toEqual([1, 'addOrEditRoom']);
  go(() => questions[0].rightButton?.onPress?.());
  expect(navigation.currentKey()).toBe('roomDetail');
  pressBeside();
  expect(questions).toHaveLength(1);
});

test('going back in a pane asks only before the screen with unsaved input closes', () => {
  const questions: AlertOptions[] = [];
  overlays.customAlert = { alert: (options) => void questions.push(options), close() {} };
  go(() => navigation.open('roomDetail', { room }));
  go(() => navigation.open('addOrEditRoom', { floor: { floorid: 1, name: 'Ground' }, room }));
  go(() => navigation.open('devicesInRoom', { room }));
  go(goBack);
  expect([questions.length, navigation.currentKey()]).toEqual([0, 'addOrEditRoom']);
  go(goBack);
  expect([questions.length, navigation.currentKey()]).toEqual([1, 'addOrEditRoom']);
  go(() => questions[0].rightButton?.onPress?.());
  expect([questions.length, navigation.currentKey()]).toEqual([1, 'roomDetail']);
});

test('discarded input does not reappear when the same screen is opened again', () => {
  const questions: AlertOptions[] = [];
  overlays.customAlert = { alert: (options) => void questions.push(options), close() {} };
  const pressBeside = () => {
    setActivePane(undefined);
    go(() => navigation.open('userInfo'));
  };
  pressBeside();
  fireEvent.press(screen.getByText('userInfo'));
  pressBeside();
  screen.getByText('typed');
  go(() => questions[0].rightButton?.onPress?.());
  screen.getByText('userInfo');
});
