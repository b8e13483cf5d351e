import { logOut } from '../actions/authActions';
import * as homeActions from '../actions/homeActions';
import * as statusActions from '../actions/statusActions';
import type { AppAction } from '../appAction';
import type { DeviceStatus } from '../types';
import { homeStatusReducer } from './homeStatus';

const run = (...actions: AppAction[]) =>
  actions.reduce(homeStatusReducer, homeStatusReducer(undefined, { type: '' }));
const report = (...statuses: DeviceStatus[]) => statusActions.statusDevicesAct(statuses);

const master = { mac: 'M', is_master: 1, is_connect: 1 } as const;
const home = { id: 5, name: 'Home', is_admin: 1, is_connect: 1, hcs: [{ mac: 'S' }, master] } as const;
const selected = homeActions.selectHome({ ...home, hcs: [...home.hcs] });

describe('device states', () => {
  const on = { devid: 'A', status: 1, states: { OnOff: { on: true } } };

  test("a report replaces the device's previous status", () => {
    const refresh = statusActions.refreshStatusDevicesAct('A');
    expect(run(refresh, refresh, refresh).devices.A.version).toBe(2);
    expect(run(refresh, report(on)).devices).toEqual({ A: on });
  });

  test("a camera's event is merged into its other states", () => {
    const event = { devid: 'A', states: { CameraEvent: { eventType: 1 } } };
    expect(run(report({ ...on, version: 3 }), report(event)).devices.A).toEqual({
      devid: 'A',
      states: { OnOff: { on: true }, CameraEvent: { eventType: 1 } },
    });
    expect(run(report(event)).devices.A).toEqual(event);
  });

  test('even an unknown device can go offline and online again', () => {
    const { changeStatusDevicesOff, changeStatusDevicesWakeup } = statusActions;
    expect(run(report(on), changeStatusDevicesOff(['A', 'B'])).devices).toEqual({
      A: { ...on, isOffline: true },
      B: { isOffline: true },
    });
    expect(run(changeStatusDevicesOff(['B']), changeStatusDevicesWakeup(['B'])).devices.B.isOffline).toBe(
      false,
    );
  });

  test('the states of removed devices are deleted', () => {
    const known = run(report(on, { ...on, devid: '12' }, { ...on, devid: '13' }));
    const config = (cmd: string, payload: unknown[]): AppAction => ({ type: 'config-devices', cmd, payload });
    const getRemainingIds = (action: AppAction) =>
      Object.keys(homeStatusReducer(known, action).devices).sort();
    expect(getRemainingIds(config('sync', [{ devid: 12 }, { devid: 'A' }]))).toEqual(['12', 'A']);
    expect(getRemainingIds(config('delete', [12, 'A']))).toEqual(['13']);
    expect(getRemainingIds(config('response', []))).toEqual(['12', '13', 'A']);
  });

  test('reports without new information change nothing', () => {
    const known = run(report(on));
    const reportsWithoutNews: AppAction[] = [
      report(),
      report({ devid: 'A', isOffline: true }),
      statusActions.changeStatusDevicesOff([]),
      { type: 'config-devices', cmd: 'sync', payload: [{ devid: 'A' }] },
    ];
    for (const action of reportsWithoutNews) expect(homeStatusReducer(known, action)).toBe(known);
  });
});

describe('the selected home', () => {
  test('is stored as soon as the user selects it', () => {
    const connected = statusActions.changeStatusConnection([{ socket_server: true, socket_local: true }]);
    const homeFields = { current_home_id: 5, home_name: 'Home', role: 1, mac_master: 'M', is_connect: 1 };
    expect(run(connected, selected)).toMatchObject({ ...homeFields, socket_server: true });
    expect(run(connected, selected).socket_local).toBeUndefined();
    expect(run(connected, selected, logOut())).toEqual({ ...run(), socket_server: true });
  });

  test.each<[string, AppAction, boolean | number]>([
    [
      'its master hub reports that it is offline',
      statusActions.statusHomeAct({ id: '5', hcs: [{ mac: 'M', is_connect: 0 }] }),
      false,
    ],
    [
      'another hub reports that it is offline',
      statusActions.statusHomeAct({ id: 5, hcs: [{ mac: 'S', is_connect: 0 }] }),
      1,
    ],
    [
      'another home reports that its hub is offline',
      statusActions.statusHomeAct({ id: 6, hcs: [{ mac: 'M', is_connect: 0 }] }),
      1,
    ],
    ['the hub list contains a connected master', { type: 'config-hcs', payload: [master] }, true],
    [
      'the hub list contains no master',
      { type: 'config-hcs', payload: [{ mac: 'S', is_connect: 1 }] },
      false,
    ],
    ['another hub is updated', { type: 'config-hcs', cmd: 'response', payload: [{ mac: 'S' }] }, 1],
    ['another hub is deleted', { type: 'config-hcs', cmd: 'delete', payload: ['S'] }, 1],
    ['its master hub is deleted', { type: 'config-hcs', cmd: 'delete', payload: ['M'] }, false],
    [
      'a demo hub has `true` in place of 1',
      { type: 'config-hcs', payload: [{ is_master: true, is_connect: true }] },
      true,
    ],
    ['the hub list contains an empty entry', { type: 'config-hcs', payload: [null, master] }, true],
    ['the hub list is invalid', { type: 'config-hcs', payload: {} }, 1],
    [
      'the refreshed home list contains this home without hubs',
      homeActions.refreshListHomeSuccess([{ id: '5', hcs: [] }]),
      false,
    ],
    [
      'the refreshed home list does not contain this home',
      homeActions.refreshListHomeSuccess([{ id: 6 }]),
      1,
    ],
  ])('has the right connection status when %s', (_name, action, isConnected) => {
    expect(run(selected, action).is_connect).toBe(isConnected);
  });
});

test('the error of a failed home list stays until a new list arrives', () => {
  const failed = homeStatusReducer(undefined, { type: 'GET_LIST_HOME_FAILED' });
  const refreshing = homeStatusReducer(failed, { type: 'REFRESH_LIST_HOME' });
  expect(refreshing.errorGetListHome).toBe(true);
  const arrived = homeStatusReducer(refreshing, { type: 'REFRESH_LIST_HOME_SUCCESS', payload: [] });
  expect(arrived.errorGetListHome).toBe(false);
});
