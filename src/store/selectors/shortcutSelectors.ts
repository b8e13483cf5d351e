import { createSelector, weakMapMemoize } from 'reselect';
import { isIr } from '@/devices';
import type { RootState } from '../rootState';
import { type CountEntry, type FavoriteOrder, SORT_TYPE } from '../slices/analytics';
import type { DeviceRecord, Flag, Id } from '../types';
import { getListDevice } from './deviceSelectors';
import { roomsSelector } from './homeConfigSelectors';
import { indexBy } from './lookups';
import { selectCurrentUserId } from './memberSelectors';
import { getListSceneEnable } from './ruleSelectors';

type Favourite = { shortcut_by_user?: Record<string, Flag> };

/** Whether the item is one of this user's favourites. Every member of a home has their own. */
export const isFavouriteOf = ({ shortcut_by_user }: Favourite, user?: Id): boolean =>
  String(shortcut_by_user?.[String(user)]) === '1';

/**
 * Whether the device was put into a room. True even if that room has been deleted since, so that the device stays a
 * favourite.
 */
const hasRoomId = ({ roomid }: DeviceRecord) => !!roomid && String(roomid) !== '-1';

export const getListShortcutDevice = createSelector([getListDevice, selectCurrentUserId], (devices, user) =>
  devices.filter((device) => isFavouriteOf(device, user) && hasRoomId(device)),
);

const getListShortcutScenes = createSelector([getListSceneEnable, selectCurrentUserId], (scenes, user) =>
  scenes.filter((scene) => isFavouriteOf(scene, user)),
);

// Memoized per record, so that tiles whose order and count stay the same aren't re-rendered.
const withOrder = weakMapMemoize(<Item extends object>(item: Item, order: number) => ({ ...item, order }));
const withCount = weakMapMemoize(<Item extends object>(item: Item, count: number) => ({ ...item, count }));

/**
 * Sorts items in the order that the user has chosen. Items that were never moved, such as new favourites, come last.
 */
function sortByCustomOrder<Item extends object>(
  items: Item[],
  order: FavoriteOrder[],
  keyOf: (item: Item) => Id | undefined,
): Item[] {
  const orders = indexBy(order, ({ key }) => String(key));
  const ordered = items.map((item) => ({ item, position: orders.get(String(keyOf(item)))?.order }));
  return ordered
    .sort((a, b) => (a.position ?? Number.MAX_VALUE) - (b.position ?? Number.MAX_VALUE))
    .map(({ item, position }) => (position === undefined ? item : withOrder(item, position)));
}

const sortByUse = <Item extends object>(items: Item[], countOf: (item: Item) => number | undefined) =>
  items.map((item) => withCount(item, countOf(item) ?? 0)).sort((a, b) => b.count - a.count);

export const keyOfDevice = (device: DeviceRecord) => (isIr(device) ? device.remoteid : device.devid);

const createCountLookup = (entries: CountEntry[], idField: 'devid' | 'camid' | 'remoteid' | 'ruleid') => {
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
  (devices, sortType, order, { devices: deviceCounts, remotes, cameras }): DeviceRecord[] => {
    if (sortType === SORT_TYPE.custom) return sortByCustomOrder(devices, order, keyOfDevice);
    if (sortType !== SORT_TYPE.used) return devices;
    const [getDeviceCount, getRemoteCount, getCameraCount] = [
      createCountLookup(deviceCounts, 'devid'),
      createCountLookup(remotes, 'remoteid'),
      createCountLookup(cameras, 'camid'),
    ];
    return sortByUse(devices, (item) => {
      if (isIr(item)) return getRemoteCount(item.remoteid);
      return item.camid ? getCameraCount(item.camid) : getDeviceCount(item.devid);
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
  (scenes, sortType, order, { scenes: sceneCounts }) => {
    if (sortType === SORT_TYPE.custom) return sortByCustomOrder(scenes, order, ({ ruleid }) => ruleid);
    const getSceneCount = createCountLookup(sceneCounts, 'ruleid');
    return sortType === SORT_TYPE.used ? sortByUse(scenes, ({ ruleid }) => getSceneCount(ruleid)) : scenes;
  },
);

export const getListRoomsInFloor = createSelector(
  [roomsSelector, (_state: RootState, { floor }: { floor: { floorid: Id } }) => String(floor.floorid)],
  (rooms, floorid) => rooms.filter((room) => String(room.floorid) === floorid),
);
