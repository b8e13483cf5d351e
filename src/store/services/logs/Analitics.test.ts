import AsyncStorage from '@react-native-async-storage/async-storage';
import { legacy_createStore as createStore } from 'redux';
import { appStateChange } from '@/store/actions/appActions';
import { selectHome } from '@/store/actions/homeActions';
import { rootReducer } from '@/store/rootState';
import { type AnalyticsState, INITIAL_STATE, SORT_TYPE } from '@/store/slices/analytics';
import type { AppStore } from '@/store/storeHandle';
import type { Id } from '@/store/types';
import { Analitics } from './Analitics';

let store: AppStore;
const getStatistics = () => store.getState().analytics;
const openHome = (id: Id) => store.dispatch(selectHome({ id }));
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const readStored = async (home: Id) =>
  JSON.parse((await AsyncStorage.getItem(`Event_analytics_home_${home}`)) ?? '{}');
const writeStored = (home: Id, text: string) => AsyncStorage.setItem(`Event_analytics_home_${home}`, text);

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
  store = createStore(rootReducer);
  Analitics.init(store);
});

test('devices are sorted by new usage counts when the user leaves the app, not after the return', async () => {
  openHome(1);
  await wait(1);
  for (const devid of ['lamp', 'fan', 'fan']) Analitics.countEvent({ devid });
  expect(getStatistics().countsSort.devices).toEqual([]);
  store.dispatch(appStateChange('APP_STATE_BACKGROUND'));
  const sorted = getStatistics();
  expect(sorted.countsSort.devices).toEqual([
    { devid: 'lamp', count: 1 },
    { devid: 'fan', count: 2 },
  ]);
  expect(await readStored(1)).toEqual(sorted);
  store.dispatch(appStateChange('APP_STATE_FOREGROUND'));
  await wait(1);
  expect(getStatistics()).toEqual(sorted);
});

test.each([
  [{ devid: 'a', type: 'SWITCH' }, 'devices', 'a'],
  [{ devid: 'blaster', type: 'IR', remoteid: 'tv' }, 'remotes', 'tv'],
  [{ devid: 'a', type: 'CAMERA', camid: 'cam' }, 'cameras', 'cam'],
  [{ ruleid: 7, type: 1 }, 'scenes', 7],
] as const)('%j is counted among the %s', (item, kind, id) => {
  Analitics.countEvent(item);
  const used = Object.entries(getStatistics().counts).filter(
    ([, entries]) => Array.isArray(entries) && entries.length,
  );
  expect(used).toEqual([[kind, [expect.objectContaining({ count: 1 })]]]);
  expect(Object.values((used[0][1] as object[])[0])).toContain(id);
});

test.each([
  [undefined, 0],
  [998, 999],
  [999, 1],
])('usage statistics with version %s are saved with version %s', async (version, next) => {
  await writeStored(1, JSON.stringify({ ...INITIAL_STATE, counts: { ...INITIAL_STATE.counts, version } }));
  openHome(1);
  await wait(300);
  Analitics.devicesChangeTypeSort(SORT_TYPE.used);
  await wait(10);
  expect(await readStored(1)).toMatchObject({
    sortDevicesFavoriteType: SORT_TYPE.used,
    counts: { version: next },
    countsSort: { version: next },
  });
});

describe('while another home opens', () => {
  const sortedBy = (type: number) => JSON.stringify({ ...INITIAL_STATE, sortScenesFavoriteType: type });

  test("a sort order chosen before the home's statistics have loaded is not saved", async () => {
    await writeStored(1, sortedBy(SORT_TYPE.used));
    await writeStored(2, sortedBy(SORT_TYPE.used));
    openHome(1);
    Analitics.scenesChangeTypeSort(SORT_TYPE.custom);
    await wait(100);
    expect((await readStored(1)).sortScenesFavoriteType).toBe(SORT_TYPE.used);
    await wait(200);
    openHome(2);
    Analitics.scenesChangeTypeSort(SORT_TYPE.custom);
    await wait(300);
    const types = [
      (await readStored(1)).sortScenesFavoriteType,
      (await readStored(2)).sortScenesFavoriteType,
    ];
    expect(types).toEqual([SORT_TYPE.used, SORT_TYPE.used]);
    expect(getStatistics().sortScenesFavoriteType).toBe(SORT_TYPE.used);
  });

  test("ignores the previous home's statistics if they finish loading late", async () => {
    await writeStored(1, sortedBy(SORT_TYPE.used));
    openHome(1);
    jest.advanceTimersByTime(300);
    openHome(2);
    await wait(300);
    expect(getStatistics()).toEqual(INITIAL_STATE);
  });
});

test.each(['{', 'null', '{"counts":{}}'])(
  'the statistics of a home start at zero if the stored data is unreadable: %s',
  async (text) => {
    openHome(1);
    await wait(300);
    Analitics.countEvent({ devid: 'a' });
    const used: AnalyticsState = getStatistics();
    await writeStored(1, text);
    await Analitics._loadData();
    expect(getStatistics()).toBe(used);

    await writeStored(2, text);
    openHome(2);
    await wait(300);
    expect(getStatistics()).toEqual(INITIAL_STATE);
  },
);
