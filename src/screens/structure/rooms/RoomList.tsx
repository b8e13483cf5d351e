/*
 * Shows the rooms of one floor, where they can be opened, deleted and put in a new order.
 * `OrderedRows` selects the rooms from the store and hands a single room to the press and removal
 * handlers, but the whole sorted list to `reorder`. Deleting and reordering both run through
 * `runWithLoading`, which gets the text to show on success.
 */
import { connection } from '@/connection';
import { confirm, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useCanEdit } from '@/store/hooks';
import { getRoomsInFloorSelector } from '@/store/selectors/roomSelectors';
import type { FloorRecord, RoomRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { ButtonIcon, EditorScreen } from '@/ui';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { common } from '@/ui/theme';
import { OrderedRows } from '../OrderedRows';

export function RoomList({ floor }: { floor: FloorRecord }) {
  const canEdit = useCanEdit();
  return (
    <EditorScreen
      title={groupStrings.roomFloor}
      tabLabel={floor.name}
      renderRight={
        canEdit
          ? () => (
              <ButtonIcon
                iconName="add"
                accessibilityLabel={groupStrings.addRoom}
                onPress={() => navigation.open('addOrEditRoom', { floor })}
              />
            )
          : undefined
      }
      isList
    >
      <OrderedRows
        type="rooms"
        selectItems={(state) => getRoomsInFloorSelector(state, { floor })}
        emptyText={emptyStrings.roomsOfFloor}
        keyOf={({ roomid }) => String(roomid)}
        onPress={(room) => navigation.open('addOrEditRoom', { floor, room })}
        getRemovalAction={getRemovalAction}
        onReorder={(sorted) => reorder(floor, sorted)}
        load={connection.getRooms}
      />
    </EditorScreen>
  );
}

const getRemovalAction = ({ roomid, name }: RoomRecord) => ({
  title: groupStrings.delete,
  backgroundColor: common().STATUS_LOST_CONNECT_COLOR,
  // The request is sent from `onConfirm`, so pressing the action alone deletes nothing.
  onPress: () =>
    confirm({
      title: groupStrings.warning,
      message: `${groupStrings.confirmDeleteRoom}\n${groupStrings.devicesOfDeletedRoom(name)}`,
      onConfirm: () =>
        runWithLoading(() => connection.deleteRooms([roomid]), { done: groupStrings.successDeleteRoom }),
    }),
});

/** Each floor has its own range of 100 order numbers, so that the rooms of all floors can be sorted together. */
const ORDERS_PER_FLOOR = 100;

async function reorder({ floorid }: FloorRecord, rooms: RoomRecord[]): Promise<boolean> {
  // Floor 2 starts at 201, so its third room gets 203. An id that isn't a number counts as 0 and
  // starts at 1. The ranges stay apart while a floor has at most 100 rooms.
  const firstOrder = ORDERS_PER_FLOOR * (Number.parseInt(String(floorid), 10) || 0) + 1;
  const roomOrders = rooms.map(({ roomid }, index) => ({ roomid, order: firstOrder + index }));
  // All rooms of the floor are sent with their numbers, including those that kept their place.
  const { isDone } = await runWithLoading(() => connection.orderRooms(roomOrders), {
    done: groupStrings.updateOrderRoomSuccess,
  });
  return isDone;
}
