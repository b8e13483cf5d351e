/*
 * Walks through demo mode from login to adding a device, using a real manager and the real reducer
 * with no server behind them. The test takes the part of the screens: it calls the connection,
 * dispatches the results itself and waits for the store to fill. The steps build on each other, so
 * their order matters. A spy on `fetch` confirms at the end that none of them used it.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { waitUntil } from '@tests/peers/waitUntil';
import { legacy_createStore as createStore } from 'redux';
import { ConnectionManager } from '@/connection/ConnectionManager';
import { demoSettings } from '@/demo/demoSettings';
import { DEVICES_SUPPORT } from '@/demo/devicesSupport';
import { demoData } from '@/demo/seed/demoData';
import * as authActions from '@/store/actions/authActions';
import * as homeActions from '@/store/actions/homeActions';
import { rootReducer } from '@/store/rootState';
import type { AppStore } from '@/store/storeHandle';
import type { HomeRecord } from '@/store/types';

const { roomDefault, devicesDefault } = demoData;

/**
 * The spy only records. It doesn't replace `fetch`, so a stray call would really go out before the
 * last check fails.
 */
const network = jest.spyOn(globalThis, 'fetch');

/**
 * Uses its own manager, so `init` has to be called here with the test's store.
 */
const connection = new ConnectionManager();
const store: AppStore = createStore(rootReducer);
const { dispatch, getState } = store;

beforeAll(async () => {
  await AsyncStorage.clear();
  startFakeClock(20);
  connection.init(store);
});
afterAll(async () => {
  // Lets the app's timers run out before the real clock is restored.
  await jest.advanceTimersByTimeAsync(10_000);
  stopFakeClock();
});

/**
 * Opens the last home in the list, which is the one just added on the second call. The home is
 * selected in the store before it is restored, and the wait ends once the store has devices.
 */
async function openLastHome(): Promise<HomeRecord> {
  const { data: homes } = await connection.getListHome();
  const home = homes.at(-1);
  dispatch(homeActions.getListHomeSuccess(homes));
  dispatch(homeActions.selectHome(home));
  connection.restoreHome(home.id, homes);
  await waitUntil(() => getState().homeConfig.devices.length > 0);
  return home;
}

test('demo mode needs no network, even for a home that the user adds', async () => {
  const { phonenumber, password } = demoSettings;
  // Comes before the login, so that the login is already answered by the simulator.
  connection.setDemoMode(true);
  const { data } = await connection.login({ phonenumber, password });
  dispatch(authActions.loginSuccess({ token: data.access_token, data: { phonenumber, password } }));

  expect((await openLastHome()).name).toBe('Demo Home');
  const { rooms, devices } = getState().homeConfig;
  expect([rooms.length, devices.length]).toEqual([roomDefault.length, devicesDefault.length]);
  const chandelier = devices.find(({ name }) => name === 'Chandelier')?.devid ?? '';
  // Reads the store on each call, so `waitUntil` sees changes. A device without a status yet gives
  // undefined, which counts as neither lit nor unlit.
  const isLit = () => getState().homeStatus.devices[chandelier]?.states?.OnOff?.on;
  await waitUntil(() => isLit() === true);
  await connection.controlDevices(chandelier, { command: 'OnOff', params: { on: false } });
  // The command's own result isn't checked. What counts is that the new state reaches the store.
  await waitUntil(() => isLit() === false);

  expect(await connection.tessoGetList()).toMatchObject({ success: true, data: [] });
  const { data: added } = await connection.addHome({ name: 'Mine', domain: 'mine' });
  await connection.POST('/mac/add-hc-to-home', { home_id: added.id });
  expect((await openLastHome()).name).toBe('Mine');
  // The lamp was switched off in the first home, so seeing it lit again shows that the added home
  // brings its own starting status.
  await waitUntil(() => isLit() === true);
  expect(await connection.addOrEditFloor([{ name: 'Attic' }])).toMatchObject({ success: true });
  expect(getState().homeConfig.floors.at(-1)?.name).toBe('Attic');
  const joined = await connection.allowDeviceConnect(1, '00:99:99:kk:ds:we');
  // The answer holds the full device list, the default devices plus the supported ones, and the
  // store has to match it.
  expect(joined.data).toHaveLength(devicesDefault.length + DEVICES_SUPPORT.length);
  expect(getState().homeConfig.devices).toHaveLength(devicesDefault.length + DEVICES_SUPPORT.length);

  // Stays last, so that it covers all the steps above.
  expect(network).not.toHaveBeenCalled();
});
