/*
 * Renders the dashboard with a store from `configureStore` and checks the labels and texts that a
 * user would find. `openHome` prepares each test: it installs a fake router, then dispatches a
 * user and a home before the test's own actions, so that these can select another home. Time is
 * faked once the store is ready, and tests move it on with `wait`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { global } from '@/handles/global';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { type NotifyOptions, overlays } from '@/handles/overlays';
import { selectHome } from '@/store/actions/homeActions';
import { changeStatusConnection } from '@/store/actions/statusActions';
import type { AppAction } from '@/store/appAction';
import { configureStore } from '@/store/configureStore';
import { Analitics } from '@/store/services/logs/Analitics';
import { SORT_TYPE } from '@/store/slices/analytics';
import type { AppStore } from '@/store/storeHandle';
import type { HcRecord } from '@/store/types';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { Dashboard } from './Dashboard';

/**
 * Keys of the screens that the fake router was asked to open. The tests share this list, so
 * `openHome` empties it.
 */
const opened: string[] = [];
/**
 * The key 7 has to equal the id of the user that `openHome` dispatches, or the record isn't a
 * favourite of that user.
 */
const mine = { roomid: 1, shortcut_by_user: { 7: 1 } };
const lamp = {
  ...mine,
  devid: 'lamp',
  type: 'SWITCH',
  name: 'Lamp',
  traits: [{ name: 'OnOff', is_main: true }],
};
/**
 * Builds the action that brings records into the store: `sync('rooms', …)` has the type
 * `config-rooms`.
 */
const sync = (type: string, payload: unknown[]): AppAction => ({
  type: `config-${type}`,
  cmd: 'sync',
  payload,
});

/**
 * Switches to real timers first, because an earlier test leaves fake ones on and the store may
 * need real time to get ready.
 */
async function openHome(...actions: AppAction[]) {
  jest.useRealTimers();
  opened.length = 0;
  setRouter({ open: (key) => void opened.push(key) } as Partial<WindowRouter> as WindowRouter);
  // The callback reads `created`, which is set only after `configureStore` has returned, so this
  // relies on the callback running later.
  const store = await new Promise<AppStore>((resolve) => {
    const created = configureStore(
      function* () {},
      () => resolve(created),
    );
  });
  jest.useFakeTimers();
  Analitics.init(store);
  store.dispatch({ type: 'GET_USER_INFOR_SUCCESS', payload: { id: 7 } });
  store.dispatch(selectHome({ id: 1, name: 'Cabin', is_connect: false }));
  for (const action of actions) store.dispatch(action);
  render(<Dashboard />, withStore(store));
  return store;
}

/**
 * `act` applies the React updates that timers and promises cause meanwhile. `wait(0)` doesn't
 * advance the clock, but lets pending promises settle.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = (label: string | RegExp) => fireEvent.press(screen.getByLabelText(label));

test('the dashboard of a new home has a button for adding favourites', async () => {
  const store = await openHome();
  screen.getByLabelText('CABIN, Offline');
  screen.getByLabelText('Select favorite devices');
  expect(screen.queryByLabelText(/^Sort/)).toBeNull();
  // A local connection is enough for "Online", even though the home was selected with `is_connect:
  // false`.
  act(() => void store.dispatch({ type: 'change-connection', payload: [{ socket_local: true }] }));
  screen.getByLabelText('CABIN, Online');
});

test('a member without devices reads who can grant them, but only once the home has loaded', async () => {
  const hub = { mac: 'A', is_master: 1 } as HcRecord;
  const store = await openHome(
    selectHome({ id: 1, name: 'Cabin', is_admin: 0, hcs: [hub] }),
    sync('rooms', [{ roomid: 1, name: 'Hall' }]),
  );
  expect(screen.queryByText(emptyStrings.devicesOfMember)).toBeNull();
  // Before this, the lack of devices may just mean that they are still on their way, so the text
  // must not show yet.
  act(() => void store.dispatch(changeStatusConnection([{ isConfigRead: true }])));
  screen.getByText(emptyStrings.devicesOfMember);
});

test('the dashboard shows a home as offline when the cloud connection is lost', async () => {
  const store = await openHome(selectHome({ id: 1, name: 'Cabin', is_connect: true }));
  screen.getByLabelText('CABIN, Online');
  // The home keeps `is_connect: true`; the lost server socket alone has to change the label.
  act(() => void store.dispatch({ type: 'change-connection', payload: [{ socket_server: false }] }));
  screen.getByLabelText('CABIN, Offline');
});

test('shows valid devices even if other records of the home are malformed', async () => {
  // These values serve as whole records of floors, rooms and cameras and, through `map`, as fields
  // of records with the ids 0, 1 and 2. One valid lamp among them has to show up.
  const malformed = [null, 7, { text: 'Hall' }];
  const favourite = { shortcut_by_user: { 7: 1 } };
  await openHome(
    sync('floors', [...malformed, ...malformed.map((name, floorid) => ({ floorid, name, order: name }))]),
    sync('rooms', [
      ...malformed,
      ...malformed.map((name, roomid) => ({ roomid, floorid: 1, name, sensors: name })),
    ]),
    sync('cameras', [
      ...malformed,
      ...malformed.map((name, camid) => ({ camid, name, device: name, roomid: 1 })),
    ]),
    sync(
      'rules',
      malformed.map((name, ruleid) => ({ ...favourite, ruleid, name, type: 1, enable: 1, rooms: name })),
    ),
    sync('devices', [
      { ...lamp, ...favourite, roomid: 1 },
      ...malformed.map((name, devid) => ({
        ...favourite,
        devid,
        name,
        type: 'SWITCH',
        traits: name,
        roomid: 1,
      })),
    ]),
  );
  screen.getByLabelText(/^Lamp/);
});

test('shows placeholders until the favourite devices have loaded', async () => {
  const store = await openHome();
  const queryPlaceholders = () => screen.queryByRole('progressbar');
  // The home from `openHome` has no hubs, so there is nothing to wait for. The next home has one.
  expect(queryPlaceholders()).toBeNull();
  const hubs: HcRecord[] = [{ mac: 'AB:CD', is_master: 1 }];
  act(() => void store.dispatch(selectHome({ id: 2, name: 'Villa', hcs: hubs })));
  expect(queryPlaceholders()).toBeTruthy();
  act(() => void store.dispatch(sync('devices', [lamp])));
  expect(queryPlaceholders()).toBeNull();
});

test('a double press on the name of the home opens the list of homes once', async () => {
  const hide = jest.fn();
  // Pretends that a camera is showing. Opening the list has to hide it, and the ignored second
  // press must not hide it again.
  global.camera = { isShow: () => true, hide } as Partial<typeof global.camera> as typeof global.camera;
  await openHome();
  press(/^CABIN/);
  // A press 699 ms after the first is ignored, and one at 700 ms works. The ignored press
  // therefore doesn't restart the waiting time.
  await wait(699);
  press(/^CABIN/);
  expect([opened, hide.mock.calls.length]).toEqual([['listHome'], 1]);
  await wait(1);
  press(/^CABIN/);
  expect(opened).toEqual(['listHome', 'listHome']);
});

test('choosing "Custom" as the order of favourites opens the screen for sorting them', async () => {
  const store = await openHome(sync('devices', [lamp]));
  press('Sort: Favorite devices');
  fireEvent.press(screen.getByText('Custom'));
  // The screen for sorting opens only some time after the choice, so the clock has to move first.
  await wait(350);
  expect(store.getState().analytics.sortDevicesFavoriteType).toBe(SORT_TYPE.custom);
  expect(opened).toEqual(['sortDevicesFavorite']);
});

test.each([
  ['a success banner in the demo', { success: true }, ['Scene successfully activated']],
  [
    'no banner if a hub reports the result itself',
    { success: true, data: { objects: [{ type: 'rules', data: [{ ruleid: 3, status: 0 }] }] } },
    [],
  ],
  ['no success banner if the request fails', { success: false }, []],
])('running a scene shows %s', async (_where, response, banners) => {
  // Replaces the request, so each case chooses its response and nothing is sent.
  const run = jest.spyOn(connection, 'activeRules').mockResolvedValue(response);
  const shown: string[] = [];
  overlays.notify = {
    pushNotify: ({ title }: NotifyOptions) => void shown.push(title),
    show() {},
    hide() {},
  };
  const store = await openHome(sync('rules', [{ ...mine, ruleid: 3, type: 1, enable: 1, name: 'Dinner' }]));
  // Uses are counted once the home's statistics have loaded.
  await wait(0);
  press('Dinner');
  await wait(0);
  // The mock records a call as its list of arguments, so `[[3]]` is one call with the single
  // argument `[3]`.
  expect([run.mock.lastCall, shown]).toEqual([[[3]], banners]);
  // The use is counted in all three cases, even if the request fails.
  expect(store.getState().analytics.counts.scenes).toMatchObject([{ ruleid: 3, count: 1 }]);
});

// Temperatures are rounded down, not towards zero: 29.9 gives 29 and -0.5 gives -1. A humidity of
// 0 must still show as "0%", while null leaves only the sign.
test.each([
  [{ main: { temp: 29.9, humidity: 61 } }, '29˚C', '61%'],
  [{ main: { temp: -0.5, humidity: 0 } }, '-1˚C', '0%'],
  [{ main: { temp: 21, humidity: null }, name: {}, weather: [{ description: {} }] }, '21˚C', '%'],
])('for the weather %j, the dashboard shows %s and %s', async (payload, temperature, humidity) => {
  await openHome({ type: 'GET_WEATER_SUCCESS', payload } as AppAction);
  screen.getByText(temperature);
  screen.getByText(humidity);
});

test('the security button shows a warning while an alarm is active', async () => {
  // The same rule is sent twice with a different `active`, so the warning has to follow updates in
  // both directions.
  const alarm = { ruleid: 1, type: 2, name: 'Door' };
  const store = await openHome(sync('rules', [{ ...alarm, active: 1 }]));
  screen.getByLabelText('Security: Warning');
  act(() => void store.dispatch(sync('rules', [{ ...alarm, active: 0 }])));
  screen.getByLabelText('Security');
});
