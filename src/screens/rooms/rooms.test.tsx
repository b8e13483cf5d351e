/*
 * Tests the rooms' screens with a real store and stack navigator, while commands to devices, other
 * screens and banners are caught by spies and stubs. Each test calls `openHome` first: it empties
 * the records, installs the stubs, fills a new store with a home through sync actions and renders
 * the list of rooms. Fake timers are on from then, so time passes only as a test advances it. The
 * tests then act through labels and texts as a user would, and check the screen, the records or
 * the store.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { View } from 'react-native';
import { connection } from '@/connection';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { type NotifyOptions, overlays } from '@/handles/overlays';
import { selectHome } from '@/store/actions/homeActions';
import { changeStatusDevicesOff, statusDevicesAct } from '@/store/actions/statusActions';
import { getWeatherSuccess } from '@/store/actions/weatherActions';
import type { AppAction } from '@/store/appAction';
import { configureStore } from '@/store/configureStore';
import { ROLE } from '@/store/roles';
import type { AppStore } from '@/store/storeHandle';
import { deviceInfoStrings } from '@/strings';
import { RoomDetailView, type RoomDetailViewProps } from './detail/RoomDetailView';
import { RoomStack } from './RoomStack';

const hall = { roomid: 1, floorid: 1, name: 'Hall' };
/**
 * `fields` is spread last, so it can replace a default such as the type or the room.
 */
const lamp = (devid: string, fields: object = {}) => ({
  devid,
  name: devid,
  type: 'SWITCH',
  roomid: 1,
  traits: [{ name: 'OnOff', is_main: true }],
  ...fields,
});
/**
 * The devices differ in how a command to the room treats them: "ON" is expected to reach `Lamp`
 * but neither the protected `Safe` nor the sensor `Smoke`. The rule lists room 1, which makes it a
 * scene of the hall.
 */
const smallHome = {
  floors: [{ floorid: 1, name: 'Ground' }],
  rooms: [hall],
  devices: [lamp('Lamp'), lamp('Safe', { protected: 1 }), lamp('Smoke', { type: 'SENSOR' })],
  rules: [{ ruleid: 3, type: 1, enable: 1, name: 'Dinner', rooms: [1] }],
};

const Stack = createStackNavigator();
/**
 * Shared by the tests and filled by the stubs in `openHome`, which also empties both arrays so
 * that no entry carries over.
 */
const opened: unknown[][] = [];
const banners: string[] = [];

/**
 * The default role is a plain member, for whom a room has no menu. Tests of the menu pass
 * `ROLE.ADMIN`.
 */
async function openHome(home: Record<string, object[]> = smallHome, is_admin: number = ROLE.USER) {
  jest.useFakeTimers();
  opened.length = 0;
  banners.length = 0;
  // A card navigates only inside the callback of this measurement, so the mock answers at once
  // with a fixed rectangle.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(16, 300, 358, 100));
  const container = createNavigationContainerRef();
  // Only `roomDetail` exists in the test's navigator and is really pushed. Other screens are
  // recorded with their parameters instead.
  setRouter({
    open: (key, params) =>
      key === 'roomDetail'
        ? container.dispatch(StackActions.push(key, params))
        : void opened.push([key, params]),
    back: container.goBack,
  } as Partial<WindowRouter> as WindowRouter);
  overlays.notify = {
    pushNotify: ({ title }: NotifyOptions) => void banners.push(title),
    show() {},
    hide() {},
  };
  // Has to come before the store is created, so that nothing saved by an earlier test is there to
  // be restored.
  await AsyncStorage.clear();
  // The callback reads `created`, so it must run after `configureStore` has returned and the
  // constant is assigned. The empty generator does no work.
  const store = await new Promise<AppStore>((resolve) => {
    const created = configureStore(
      function* () {},
      () => resolve(created),
    );
  });
  store.dispatch(selectHome({ id: 95, is_admin }));
  // The keys of the home become part of the action type, for example `config-floors`, so a key
  // must match a type that the store handles.
  for (const [type, payload] of Object.entries(home)) {
    store.dispatch({ type: `config-${type}`, cmd: 'sync', payload });
  }
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="roomStack" component={RoomStack} />
        <Stack.Screen name="roomDetail">
          {({ route }) => <RoomDetailView {...(route.params as unknown as RoomDetailViewProps)} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    withStore(store),
  );
  return store;
}

/**
 * The async form lets pending promises settle between timers, and `act` applies the resulting
 * updates before the test goes on.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * The list stays mounted under an open room, so a label may occur twice. The last match belongs to
 * the screen on top. The wait then gives the navigation time to proceed.
 */
const press = async (label: string) => {
  fireEvent.press(screen.getAllByLabelText(label).at(-1) as never);
  await wait(600);
};
/**
 * The back button tells the two screens apart, because the list's navigation bar is rendered with
 * `back={false}`.
 */
const isInRoom = () => screen.queryByLabelText('Back') !== null;

test.each([
  ['a tab named "Floor" if the home has no floors', [], ['Floor']],
  ['no tabs if the home has one floor', smallHome.floors, []],
  [
    'a tab for each floor if the home has two floors',
    [...smallHome.floors, { floorid: 2, name: 'Top' }],
    ['Ground', 'Top'],
  ],
])('the rooms page shows %s', async (_case, floors, tabs) => {
  // The attic has just a camera, which is enough for its floor to get a tab. In the first two
  // cases floor 2 isn't in the home, and the attic must not add a tab.
  await openHome({
    ...smallHome,
    floors,
    rooms: [hall, { roomid: 2, floorid: 2, name: 'Attic' }],
    cameras: [{ camid: 1, roomid: 2 }],
  });
  expect(screen.queryAllByRole('tab')).toHaveLength(tabs.length);
  for (const name of tabs) screen.getByRole('tab', { name });
});

// Checks the exact limit: the press after 999 ms sends nothing and shows the banner, while the one
// at 1000 ms is sent. That third press comes only 1 ms after the refused one, so a refused press
// must not restart the wait.
test('pressing "ON" for a room again within a second shows a warning', async () => {
  const send = jest.spyOn(connection, 'controlDevices').mockResolvedValue({ success: true });
  await openHome();
  const turnOn = () => fireEvent.press(screen.getByLabelText('ON, Hall'));
  turnOn();
  await wait(999);
  turnOn();
  expect(send.mock.calls).toEqual([[['Lamp'], { command: 'OnOff', params: { on: true } }]]);
  expect(banners).toEqual([deviceInfoStrings.timeControlDevice]);
  await wait(1);
  turnOn();
  expect(send).toHaveBeenCalledTimes(2);
});

test('a long press on "OFF" offers to turn off all devices in the home', async () => {
  const send = jest.spyOn(connection, 'controlDevices').mockResolvedValue({ success: true });
  // Spying on a method that is already spied on returns the existing spy, which may still hold
  // calls from the test before.
  send.mockClear();
  // `Outside` belongs to no room of the home, so its presence in the command shows that the whole
  // home is meant and not just the hall.
  await openHome({ ...smallHome, devices: [...smallHome.devices, lamp('Outside', { roomid: -1 })] });
  fireEvent(screen.getByLabelText('OFF, Hall'), 'longPress');
  fireEvent.press(screen.getByText('Turn off all devices in the house'));
  await wait(350);
  expect(send.mock.calls).toEqual([[['Lamp', 'Outside'], { command: 'OnOff', params: { on: false } }]]);
});

test('a room shows the last temperature of its selected sensor, even while the sensor is offline', async () => {
  const store = await openHome();
  const dispatch = (action: AppAction) => act(() => void store.dispatch(action));
  expect(screen.queryByText(/˚C/)).toBeNull();
  dispatch(getWeatherSuccess({ main: { temp: 23.8 } }));
  // Without a selected sensor the room shows the weather's temperature, with 23.8 cut to 23 and
  // not rounded to 24.
  screen.getByText('23˚C');
  dispatch(statusDevicesAct([{ devid: 'Smoke', states: { Temperature: { temperature: 24.5 } } }]));
  // Naming `Smoke` as the room's sensor makes its reading replace the weather's, this time with
  // the decimal kept.
  dispatch({ type: 'config-rooms', cmd: 'sync', payload: [{ ...hall, sensors: { temp: 'Smoke' } }] });
  screen.getByText('24.5˚C');
  dispatch(changeStatusDevicesOff(['Smoke']));
  screen.getByText('24.5˚C');
});

test('pressing a room card opens the room', async () => {
  const store = await openHome();
  await press('Hall');
  expect(isInRoom()).toBe(true);
  // A plain member has no menu, because all its items change the home for everyone.
  expect(screen.queryByLabelText('More')).toBeNull();
  await press('Back');
  expect(isInRoom()).toBe(false);
  // From the initial setting of a new store, one press leads to `large`.
  fireEvent(screen.getByLabelText('Card size'), 'press');
  expect(store.getState().config.roomSortBy).toBe('large');
});

test('creating a scene from a room copies the states of the devices in the room', async () => {
  const run = jest.spyOn(connection, 'activeRules').mockResolvedValue({ success: true });
  const store = await openHome(smallHome, ROLE.ADMIN);
  const states = { OnOff: { on: true } };
  act(() => void store.dispatch(statusDevicesAct([{ devid: 'Lamp', states }])));
  await press('Hall');
  await press('Dinner');
  // The call has a single argument, the list of rule ids, hence the nested arrays. The banner
  // shows that the successful answer was handled.
  expect([run.mock.lastCall, banners]).toEqual([[[3]], ['Scene activated']]);

  await press('More');
  fireEvent.press(screen.getByText('Create scene from devices in the room'));
  await wait(350);
  // The room itself was pushed on the stack and not recorded, so the scene editor is the first
  // entry.
  const [key, { pass_scene }] = opened[0] as [string, { pass_scene: object }];
  // Arrays must match in length even in a partial comparison, so this also proves that the sensor
  // `Smoke` is left out. `Safe` never reported a state, and just its id is checked.
  expect([key, pass_scene]).toMatchObject([
    'sceneDetail',
    { type: 1, rooms: [1], out: { devices: [{ devid: 'Lamp', states }, { devid: 'Safe' }] } },
  ]);
});

// The route stays on the stack after the deletion, so the screen has to cope with a missing room
// and still offer a working way back.
test('an open room shows a note when the room is removed from the home', async () => {
  const store = await openHome();
  await press('Hall');
  act(() => void store.dispatch({ type: 'config-rooms', cmd: 'delete', payload: [1] }));
  screen.getByText('This room is no longer in the home');
  await press('Back');
  expect(isInRoom()).toBe(false);
});
