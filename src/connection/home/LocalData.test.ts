import { keyValueStore } from '@/platform/storage/keyValueStore';
import { LocalData } from './LocalData';

const SAVED_MS = 1000;
const lamp = { devid: 'a', name: 'Lamp' };
const fan = { devid: 'b', name: 'Fan' };

let cache: LocalData;
beforeEach(async () => {
  jest.useFakeTimers();
  cache = new LocalData();
  await cache.restoreHomes(7, 95);
  cache.changeConfig(7, 95, 'sync', { type: 'devices', data: [lamp, fan] });
});
afterEach(async () => {
  cache.deleteHomeStore(7, 95);
  jest.useRealTimers();
});

const held = (type: string) => cache.HOMES.get('home-795')?.data[type as 'devices']?.data;

test.each([
  [
    'response',
    [{ devid: 'c' }, { devid: 'b', name: 'Big fan' }],
    [{ devid: 'c' }, lamp, { devid: 'b', name: 'Big fan' }],
  ],
  ['delete', ['a'], [fan]],
  ['sync', [fan], [fan]],
  ['post', [], [lamp, fan]],
  ['sync', undefined, [lamp, fan]],
])('"%s" %j', (cmd, data, expected) => {
  cache.changeConfig(7, 95, cmd, { type: 'devices', data });
  expect(held('devices')).toEqual(expected);
});

test.each([
  ['older than the server', { devices: 3 }, { devices: 4 }, true],
  ['as new as the server', { devices: 4 }, { devices: 4 }, false],
  ['in the list of a G1 hub', [{ devices: 4 }], { devices: 4 }, false],
  ['never held', {}, { devices: 4 }, true],
  ['unknown to the server', { devices: 4 }, {}, true],
])('configuration that is %s is stale or not', (_name, own, server, isStale) => {
  cache.changeConfig(7, 95, 'sync', { type: 'versions', data: own });
  expect(cache.checkVersionDB(7, 95, server).includes('devices')).toBe(isStale);
});

test('a type whose data was lost is stale even when its version is held', () => {
  cache.changeConfig(7, 95, 'sync', { type: 'versions', data: { rooms: 4 } });
  expect(cache.checkVersionDB(7, 95, { rooms: 4 })).toContain('rooms');
});

test('is saved once things are quiet, the members unreadable, and read back after a restart', async () => {
  const users = [{ userid: 7, pin: '4711' }];
  cache.changeConfig(7, 95, 'sync', { type: 'users', data: users, versions: 2 });
  await jest.advanceTimersByTimeAsync(SAVED_MS - 1);
  expect(await keyValueStore.get('home-795devices')).toBeNull();
  await jest.advanceTimersByTimeAsync(1);
  expect(JSON.parse((await keyValueStore.get('home-795devices')) ?? '')).toEqual([lamp, fan]);
  expect(await keyValueStore.get('home-795versions')).toBe('{"users":2}');
  expect(await keyValueStore.get('home-795users')).not.toContain('4711');

  const { users: restored } = await new LocalData().restoreHomes(7, 95);
  expect(restored?.data).toEqual(users);
});

test('a home that is dropped while it is being saved stays dropped', async () => {
  cache.changeConfig(7, 95, 'sync', { type: 'users', data: [{ userid: 7 }] });
  jest.advanceTimersByTime(SAVED_MS);
  await new Promise<void>((done) => cache.deleteHomeStore(7, 95, done));
  await jest.advanceTimersByTimeAsync(SAVED_MS);
  expect(await new LocalData().restoreHomes(7, 95)).toEqual({});
  expect(await cache.restoreHomes(7, 95)).toEqual({});
});
