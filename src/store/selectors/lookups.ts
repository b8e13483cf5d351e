import { createSelector, weakMapMemoize } from 'reselect';
import { ID_FIELDS, type RecordType } from '../protocol/hcMessageKeys';
import type { FloorRecord, RoomRecord } from '../types';
import { floorsSelector, roomsSelector } from './homeConfigSelectors';

// Maps of records by id, so that lists of a thousand devices needn't be searched for each tile. Most maps use the id as
// a string, because hubs and the cloud mix numbers and strings.

/** Makes a map of items by key. If several items have the same key, the first one counts. */
export const indexBy = <Item, Key>(items: readonly Item[], keyOf: (item: Item) => Key): Map<Key, Item> => {
  const found = new Map<Key, Item>();
  for (const item of items) {
    const key = keyOf(item);
    if (!found.has(key)) found.set(key, item);
  }
  return found;
};

const indexById = weakMapMemoize((type: RecordType, records: readonly object[]) =>
  indexBy(records, (record) => String((record as Record<string, unknown>)[ID_FIELDS[type]])),
);

export const findRecord = <Item extends object>(
  type: RecordType,
  records: readonly Item[],
  id: unknown,
): Item | undefined =>
  id === undefined ? undefined : (indexById(type, records).get(String(id)) as Item | undefined);

export interface Locations {
  roomOf(device: { roomid?: unknown } | undefined): RoomRecord | undefined;
  floorOf(room: RoomRecord): FloorRecord | undefined;
  /**
   * Whether the device is in a room on an existing floor. Lists are grouped by floor, so they don't contain any other
   * device.
   */
  isOnFloor(device: { roomid?: unknown }): boolean;
}

export const selectLocations = createSelector(
  [roomsSelector, floorsSelector],
  (rooms, floors): Locations => ({
    roomOf: (device) => findRecord('rooms', rooms, device?.roomid),
    floorOf: ({ floorid }) => findRecord('floors', floors, floorid),
    isOnFloor: ({ roomid }) => !!findRecord('floors', floors, findRecord('rooms', rooms, roomid)?.floorid),
  }),
);
