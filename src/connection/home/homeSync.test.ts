import AsyncStorage from '@react-native-async-storage/async-storage';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { FakeHome } from '@tests/peers/fakeHome';
import { type SignedInApp, startSignedInApp } from '@tests/peers/signedInApp';
import { pause, waitUntil } from '@tests/peers/waitUntil';
import * as homeActions from '@/store/actions/homeActions';
import { API_TYPES } from '@/store/protocol/endpoints';
import { LocalData } from './LocalData';

const READ_CONFIG = API_TYPES.GET_CONFIG_BY_HOME;
const TYPES = { floors: 'floorid', rooms: 'roomid', rules: 'ruleid' } as const;
type Lists = Record<keyof typeof TYPES, Record<string, unknown>[]>;

let cloud: FakeCloud;
let app: SignedInApp;
beforeEach(async () => {
  await AsyncStorage.clear();
  cloud = await FakeCloud.start();
  cloud.addHome(new FakeHome(96, 'Second home'));
  app = await startSignedInApp(cloud);
});
afterEach(async () => {
  app.close();
  await cloud.stop();
});

function open(home: FakeHome): void {
  const homes = app.state().listHome;
  app.store.dispatch(homeActions.selectHome(homes.find(({ id }) => id === home.id) ?? {}));
  app.connection.restoreHome(home.id, homes);
}

/** Returns the id and the name of each record, sorted because the order of the records doesn't matter. */
const summary = (lists: Lists) =>
  Object.entries(TYPES).map(([type, id]) =>
    lists[type as keyof Lists].map((record) => `${type} ${record[id]} ${record.name}`).sort(),
  );
const isEqual = (home: FakeHome) =>
  String(summary(app.state().homeConfig as unknown as Lists)) ===
  String(summary(home.config as unknown as Lists));

/** Checks again after a pause, because an outdated response may still arrive. */
async function waitUntilEqual(home: FakeHome): Promise<void> {
  await waitUntil(() => isEqual(home));
  await pause(100);
  await waitUntil(() => isEqual(home));
}

/** Returns a generator of numbers from 0 to 1 that repeats for the same seed. */
function createRandomGenerator(seed: number) {
  let state = seed;
  return () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}

test.each([11, 22, 33, 44])(
  "the app's copy of a home matches the cloud after random edits and lost reports (seed %s)",
  async (seed) => {
    const next = createRandomGenerator(seed);
    const pick = <Item>(items: readonly Item[]) => items[Math.floor(next() * items.length)];
    cloud.answer(READ_CONFIG, async ({ body }) => {
      const home = cloud.homes.find(({ id }) => id === body.homeid);
      const [isLateQuestion, wait] = [next() < 0.5, next() * 8];
      if (isLateQuestion) await pause(wait);
      // Turns the home into text now. Otherwise its changes during the next pause would be in the response.
      const answer = JSON.stringify(home?.respond(READ_CONFIG, body));
      if (!isLateQuestion) await pause(wait);
      return answer;
    });

    let current = cloud.home;
    for (let step = 0; step < 60; step++) {
      for (const home of cloud.homes) {
        home.isReporting = next() < 0.6;
        const type = pick(Object.keys(TYPES) as (keyof typeof TYPES)[]);
        const ids = (home.config as unknown as Lists)[type].map((record) => record[TYPES[type]]) as string[];
        const action = next();
        if (action < 0.5 && ids.length) home.edit(type, [{ [TYPES[type]]: pick(ids), name: `Step ${step}` }]);
        else if (action < 0.8) home.edit(type, [{ name: `New at ${step}` }]);
        else if (ids.length) home.remove(type, [pick(ids)]);
      }
      if (next() < 0.12) {
        current = pick(cloud.homes);
        open(current);
      }
      if (next() < 0.1) cloud.dropConnections();
      if (next() < 0.1) void app.connection.getRooms();
      await pause(next() * 6);
    }

    for (const home of cloud.homes) home.isReporting = true;
    // A lost report is noticed only at the next change, so every type gets one more change.
    for (const type of Object.keys(TYPES) as (keyof typeof TYPES)[]) current.edit(type, [{ name: 'Last' }]);
    await waitUntilEqual(current);

    // Waits until the cache is saved, then simulates a restart. The app fetches only lists that are newer in the cloud,
    // so the comparison below also finds errors in the cache.
    await pause(1100);
    // Stops the old cache from writing this home into the storage of the next test.
    clearTimeout(app.connection._localData.saveTimer);
    app.connection._localData = new LocalData();
    open(current);
    await waitUntilEqual(current);
  },
);

test('opening a home fetches its lists once, even if the user taps it repeatedly', async () => {
  const [, second] = cloud.homes;
  const asked = cloud.sentTo(READ_CONFIG).length;
  for (let tap = 0; tap < 4; tap++) open(second);
  await waitUntil(() => isEqual(second));
  await cloud.settle();
  const reads = cloud
    .sentTo(READ_CONFIG)
    .slice(asked)
    .filter(({ payload }) => payload.objects.some(({ type }: { type: string }) => type === 'devices'));
  expect(reads).toHaveLength(1);
});
