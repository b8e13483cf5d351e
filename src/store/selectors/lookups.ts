import { createSelector, weakMapMemoize } from 'reselect';
import { ID_FIELDS, type RecordType } from '../protocol/hcMessageKeys';
import type { FloorRecord, RoomRecord } from '../types';
import { floorsSelector, roomsSelector } from './homeConfigSelectors';

// Records by id, so that lists of a thousand devices needn't be searched for each tile. Peers mix numbers with
// texts of digits, so most records go by the text of their id.

/** Ids may come twice in a list: the first record counts. */
export const firstBy = <Item, Key>(items: readonly Item[], keyOf: (item: Item) => Key): Map<Key, Item> => {
  const found = new Map<Key, Item>();
  for (const item of items) {
    const key = keyOf(item);
    if (!found.has(key)) found.set(key, item);
  }
  return found;
};

const byId = weakMapMemoize((type: RecordType, records: readonly object[]) =>
  firstBy(records, (record) => String((record as Record<string, unknown>)[ID_FIELDS[type]])),
);

export const findRecord = <Held extends object>(
  type: RecordType,
  records: readonly Held[],
  id: unknown,
): Held | undefined =>
  id === undefined ? undefined : (byId(type, records).get(String(id)) as Held | undefined);

export interface Places {
  roomOf(device: { roomid?: unknown } | undefined): RoomRecord | undefined;
  floorOf(room: RoomRecord): FloorRecord | undefined;
  /** Lists go floor by floor: what stands elsewhere would be in none of them. */
  isOnFloor(device: { roomid?: unknown }): boolean;
}

export const selectPlaces = createSelector(
  [roomsSelector, floorsSelector],
  (rooms, floors): Places => ({
    roomOf: (device) => findRecord('rooms', rooms, device?.roomid),
    floorOf: ({ floorid }) => findRecord('floors', floors, floorid),
    isOnFloor: ({ roomid }) => !!findRecord('floors', floors, findRecord('rooms', rooms, roomid)?.floorid),
  }),
);
