import * as backupActions from '../actions/backupActions';
import * as eventLogActions from '../actions/eventLogActions';
import * as logActions from '../actions/logActions';
import * as notificationActions from '../actions/notificationActions';
import * as speakerActions from '../actions/speakerActions';
import { changeStatusDevicesJoin, changeStatusDevicesLeft } from '../actions/statusActions';
import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import type { DeviceRecord } from '../types';
import { analyticsReducer, event_type, INITIAL_STATE } from './analytics';
import { backupAndRestoreReducer } from './backupAndRestore';
import { eventsReducer } from './events';
import { notifiReducer } from './notifi';
import { settingsReducer } from './settings';
import { showLogReducer } from './showLog';
import { speakersReducer } from './speakers';

const run = <State>(
  reducer: (state: State | undefined, action: AppAction) => State,
  ...actions: AppAction[]
): State => actions.reduce<State>(reducer, reducer(undefined, { type: '' }));

describe('paged lists', () => {
  const { getLogHc, getLogHcSuccess, getLogHcFailed, loadMoreLogHc } = eventLogActions;
  const entry = (_id: number) => ({ _id, time: 0 });
  const page = (...ids: number[]) => getLogHcSuccess({ data: ids.map(entry), totalPage: 2 });

  test('the next page of a log is appended to the previous ones', () => {
    const twoPages = [getLogHc(), page(1, 2, 3), loadMoreLogHc(), page(4, 5)];
    const { logHc } = run(eventsReducer, ...twoPages, loadMoreLogHc(), getLogHcFailed());
    expect(logHc).toEqual({
      data: [1, 2, 3, 4, 5].map(entry),
      option: { page: 2, page_size: 30 },
      optionRes: { totalPage: 2 },
      loading: false,
      loadMore: false,
      hasFailed: false,
    });
    expect(run(eventsReducer, getLogHc(), getLogHcFailed()).logHc.option.page).toBe(1);
  });

  test('loading the second page again after a failed refresh shows no entry twice', () => {
    const ids = Array.from({ length: 60 }, (_, id) => id);
    const [first, second] = [page(...ids.slice(0, 30)), page(...ids.slice(30))];
    const failedRefresh = [first, loadMoreLogHc(), second, getLogHc(), getLogHcFailed()];
    const { logHc } = run(eventsReducer, ...failedRefresh, loadMoreLogHc(), second);
    expect(logHc.data.map(({ _id }) => _id)).toEqual(ids);
  });

  test('requesting the log of a single device again clears its old entries', () => {
    const state = run(
      eventsReducer,
      page(1),
      eventLogActions.getLogDeviceSuccess({ data: [entry(2)], totalPage: 1 }),
      getLogHc(),
      eventLogActions.getLogDevice({ devid: 'A' }),
    );
    expect(state.logHc).toMatchObject({ data: [entry(1)], loading: true });
    expect(state.device).toMatchObject({ data: [], option: { page: 1, device_id: 'A' } });
  });

  test('marks one notification or all of them as read', () => {
    const { getListNotificationSuccess, notificationReadNotifiSuccess } = notificationActions;
    const loaded = getListNotificationSuccess({ content: [{ id: 1 }, { id: 2 }], totalPages: 1 });
    const read = (action: AppAction) =>
      run(notifiReducer, loaded, action).notifi.data.map(({ is_read }) => is_read);
    expect(read(notificationReadNotifiSuccess({ id: 2 }))).toEqual([undefined, 1]);
    expect(read(notificationReadNotifiSuccess())).toEqual([1, 1]);
  });
});

describe('the time window for joining devices', () => {
  const openB = changeStatusDevicesJoin([{ machc: 'B', duration: 60_000, bridgeKey: 'zwave' }]);
  const windowAfter = (...actions: AppAction[]) => run(settingsReducer, ...actions).openNetWork;

  test.each([
    [
      'stays open when another hub closes its time window',
      { machc: 'A', duration: 0 },
      { machc: 'B', duration: 60_000 },
    ],
    ['closes when its hub closes it', { machc: 'B', duration: 0 }, { machc: 'B', duration: 0 }],
    [
      'is replaced when another hub opens a time window',
      { machc: 'A', duration: 5 },
      { machc: 'A', duration: 5 },
    ],
    ['closes when another hub reports no duration', { machc: 'A' }, { machc: 'A', duration: 0 }],
  ])('%s', (_name, report, expected) => {
    expect(windowAfter(openB, changeStatusDevicesJoin([report]))).toMatchObject(expected);
  });

  test('has the type "devices_left" while a hub lets devices leave', () => {
    const cleared = windowAfter(openB, { type: actionTypes.CLEAR_DATA_JOIN_DEVICES });
    expect(cleared).toEqual({ duration: 0 });
    expect(windowAfter(openB, changeStatusDevicesLeft([{ machc: 'A' }])).type).toBe('devices_left');
  });
});

describe('the debug log', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date(2022, 5, 10, 9, 5, 7) }));
  afterEach(() => jest.useRealTimers());
  const line = (text: number) => logActions.changeLogStatus(`line ${text}`);

  test('keeps the last 120 lines with their time', () => {
    const { logData } = run(showLogReducer, ...Array.from({ length: 121 }, (_, index) => line(index)));
    expect([logData.length, logData[0], logData[119]]).toEqual([120, '9:05:07 line 1', '9:05:07 line 120']);
  });

  test('only adds lines of the selected kind', () => {
    const device = logActions.changeTypeModeLog({ modeLog: 'device', data: '{}' });
    expect(run(showLogReducer, line(1), device, line(2)).logData).toEqual(['{}']);
  });

  test('is cleared when it is turned off', () => {
    const off = run(showLogReducer, line(1), logActions.changeModeDebug(false));
    expect(off).toMatchObject({ debugMode: false, logData: [], logMode: 'system' });
    const on = run(showLogReducer, line(1), logActions.changeModeDebug(true));
    expect(on.logData).toHaveLength(1);
  });
});

test('stores one music list for each hub and one track for each speaker', () => {
  const music = (macHC: string, data: string[]) => speakerActions.getListMusicFromHCSuccess({ macHC, data });
  const track = (uri: string, hash?: string) =>
    speakerActions.getDetailMusicInfoPlayingSuccess({ uri }, hash ? ({ hash } as DeviceRecord) : undefined);
  const state = run(
    speakersReducer,
    music('a', []),
    music('b', []),
    music('a', ['x']),
    track('1', 's'),
    track('2'),
  );
  expect(state.listMusicFromHC.data).toEqual([
    { mac: 'a', music_info: ['x'] },
    { mac: 'b', music_info: [] },
  ]);
  expect(state.infoMusicPlay).toEqual({ s: { uri: '1' } });
});

test('removes a deleted backup from the list', () => {
  const listed = backupActions.getListBackupSuccess([{ id: '5' }, { id: 6 }]);
  const { listBackup } = run(
    backupAndRestoreReducer,
    listed,
    backupActions.deleteBackupDataSuccess({ id: 5 }),
  );
  expect(listBackup).toEqual([{ id: 6 }]);
});

test('never shows the backups of one home in another', () => {
  const { getListBackup, getListBackupSuccess, getListBackupFailed } = backupActions;
  const listed = [getListBackup({ home_id: 1 }), getListBackupSuccess([{ id: 5 }])];
  const backups = (home_id: number) =>
    run(backupAndRestoreReducer, ...listed, getListBackup({ home_id }), getListBackupFailed()).listBackup;
  expect(backups(1)).toEqual([{ id: 5 }]);
  expect(backups(2)).toEqual([]);
});

describe('usage statistics', () => {
  const use = (time: number, id = 'D') => ({ type: event_type.devices, payload: { id, time } });

  test('count each use and store the last fifty times', () => {
    const state = run(analyticsReducer, ...Array.from({ length: 51 }, (_, time) => use(time)), use(99, 'E'));
    const [first, second] = state.counts.devices;
    expect(first).toMatchObject({ devid: 'D', count: 51 });
    expect([first.times.length, first.times[0], first.times[49]]).toEqual([50, 1, 50]);
    expect(second).toEqual({ devid: 'E', count: 1, times: [99] });
    expect(state.counts.version).toBe(52);
    expect(state.countsSort).toBe(INITIAL_STATE.countsSort);
  });

  test('are replaced by those of another home', () => {
    expect(run(analyticsReducer, use(1), { type: event_type.loadEvent, payload: INITIAL_STATE })).toBe(
      INITIAL_STATE,
    );
  });
});
