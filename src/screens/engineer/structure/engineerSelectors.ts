import { createSelector } from 'reselect';
import { getListFloorWithOder, roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { FloorRecord, RoomRecord } from '@/store/types';

/** Section of a floor. Its only item is the list of the floor's rooms. */
interface RoomFloorSection {
  floor: FloorRecord;
  data: [RoomRecord[]];
}

export const getListDataRoomFloor = createSelector(
  [getListFloorWithOder, roomsSelector],
  (floors, rooms): RoomFloorSection[] =>
    floors.map((floor) => ({
      floor,
      data: [rooms.filter(({ floorid }) => String(floorid) === String(floor.floorid))],
    })),
);
