import { createSelector, weakMapMemoize } from 'reselect';
import { isIr } from '@/devices';
import type { RootState } from '../rootState';
import { type CountEntry, type FavoriteOrder, SORT_TYPE } from '../slices/analytics';
import type { DeviceRecord, Flag, Id } from '../types';
import { getListDevice } from './deviceSelectors';
import { roomsSelector } from './homeConfigSelectors';
import { indexBy } from './lookups';
import { currentUserId } from './memberSelectors';
import { getListSceneEnable } from './ruleSelectors';

type Favourite = { shortcut_by_user?: Record<string, Flag> };

/** Whether the item is one of this user's favourites. Every member of a home has their own. */
export const isFavouriteOf = ({ shortcut_by_user }: Favourite, user?: Id): boolean =>
  String(shortcut_by_user?.[String(user)]) === '1';

/**
 * Whether the device was put into a room. True even if that room has been deleted since, so that the device stays a
 * favourite.
 */
const wasPlaced = ({ roomid }: DeviceRecord) => !!roomid && String(roomid) !== '-1';

export const getListShortcutDevice = createSelector([getListDevice, currentUserId], (devices, user) =>
  devices.filter((device) => isFavouriteOf(device, user) && wasPlaced(device)),
);

const getListShortcutScenes = createSelector([getListSceneEnable, currentUserId], (scenes, user) =>
  scenes.filter((scene) => isFavouriteOf(scene, user)),
);

// Memoized per record, so that a new order moves the tiles without re-rendering them.
const withOrder = weakMapMemoize(<Item extends object>(item: Item, order: number) => ({ ...item, order }));
const withCount = weakMapMemoize(<Item extends object>(item: Item, count: number) => ({ ...item, count }));

/**
 * Sorts items in the order that the user has chosen. Items that were never moved, such as new favourites, come last.
 */
function inCustomOrder<Item extends object>(
  items: Item[],
  order: FavoriteOrder[],
  keyOf: (item: Item) => Id | undefined,
): Item[] {
  const places = indexBy(order, ({ key }) => String(key));
  const placed = items.map((item) => ({ item, place: places.get(String(keyOf(item)))?.order }));
  return placed
    .sort((a, b) => (a.place ?? Number.MAX_VALUE) - (b.place ?? Number.MAX_VALUE))
    .map(({ item, place }) => (place === undefined ? item : withOrder(item, place)));
}

const byUse = <Item extends object>(items: Item[], countOf: (item: Item) => number | undefined) =>
  items.map((item) => withCount(item, countOf(item) ?? 0)).sort((a, b) => b.count - a.count);

export const keyOfDevice = (device: DeviceRecord) => (isIr(device) ? device.remoteid : device.devid);

const counts = (entries: CountEntry[], idField: 'devid' | 'camid' | 'remoteid' | 'ruleid') => {
  const found = indexBy(entries, (entry) => entry[idField]);
  return (id?: Id) => found.get(id)?.count;
};

const countsSort = ({ analytics }: RootState) => analytics.countsSort;

export const getListShortcutDeviceWithOrder = createSelector(
  [
    getListShortcutDevice,
    (state: RootState) => state.analytics.sortDevicesFavoriteType,
    (state: RootState) => state.analytics.order.devices,
    countsSort,
  ],
  (devices, sortType, order, { devices: ofDevices, remotes, cameras }): DeviceRecord[] => {
    if (sortType === SORT_TYPE.custom) return inCustomOrder(devices, order, keyOfDevice);
    if (sortType !== SORT_TYPE.used) return devices;
    const [device, remote, camera] = [
      counts(ofDevices, 'devid'),
      counts(remotes, 'remoteid'),
      counts(cameras, 'camid'),
    ];
    return byUse(devices, (item) => {
      if (isIr(item)) return remote(item.remoteid);
      return item.camid ? camera(item.camid) : device(item.devid);
    });
  },
);

export const getListShortcutScenesWithOrder = createSelector(
  [
    getListShortcutScenes,
    (state: RootState) => state.analytics.sortScenesFavoriteType,
    (state: RootState) => state.analytics.order.scenes,
    countsSort,
  ],
  (scenes, sortType, order, { scenes: ofScenes }) => {
    if (sortType === SORT_TYPE.custom) return inCustomOrder(scenes, order, ({ ruleid }) => ruleid);
    const scene = counts(ofScenes, 'ruleid');
    return sortType === SORT_TYPE.used ? byUse(scenes, ({ ruleid }) => scene(ruleid)) : scenes;
  },
);

export const getListRoomsInFloor = createSelector(
  [roomsSelector, (_state: RootState, { floor }: { floor: { floorid: Id } }) => String(floor.floorid)],
  (rooms, floorid) => rooms.filter((room) => String(room.floorid) === floorid),
);
