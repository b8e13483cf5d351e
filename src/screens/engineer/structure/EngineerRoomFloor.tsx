/*
 * Puts swipeable rows for floors and rooms into the shared list and connects them to the name
 * dialog and the delete requests. The rows share one swipe state, which is closed before a row's
 * action starts and when scrolling begins. Deleting goes straight to the connection under the
 * loading overlay, while creating and renaming go through the dialog, which is drawn over the
 * whole page.
 */
import type { ReactElement } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { groupStrings } from '@/strings';
import { Icon, SmartSwipeRow } from '@/ui';
import { useSwipeRows } from '@/ui/lists/useSwipeRows';
import { colours } from '../kit/colours';
import { EngineerPage, HeaderButton } from '../kit/EngineerPage';
import { ListRow } from '../kit/ListRow';
import { RoomFloorList } from './RoomFloorList';
import { useNameDialog } from './useNameDialog';

const BUTTON_WIDTH = 75;

/** Lists the floors and rooms of the home. A tap on a row renames it, and a swipe reveals its delete button. */
export function EngineerRoomFloor() {
  const swipeRows = useSwipeRows();
  const nameDialog = useNameDialog();

  // The key must be unique across floors and rooms, since both kinds share one swipe state. The
  // callers therefore put the kind before the id: `floor 4` and `room 4` stay apart. The name in
  // the label tells the delete buttons apart for screen readers, as they show just an icon.
  const renderSwipeRow = (key: string, name: string, remove: () => void, row: ReactElement) => (
    <SmartSwipeRow
      {...swipeRows.getRowProps(key)}
      buttonWidth={BUTTON_WIDTH}
      right={[
        {
          label: `${groupStrings.delete}: ${name}`,
          backgroundColor: colours.danger,
          onPress() {
            // Closes the row first, so it doesn't stay swiped open if the deletion fails and the
            // row remains.
            swipeRows.close();
            remove();
          },
          component: () => <Icon name="delete" size={24} color="white" />,
        },
      ]}
    >
      {row}
    </SmartSwipeRow>
  );
  // Wraps an opener into a press handler, so it does nothing until the row is pressed. The swiped
  // row is then closed before the dialog appears.
  const rename = (open: () => void) => () => {
    swipeRows.close();
    open();
  };

  // What is passed to the dialog decides between creating and editing. The new-room row passes
  // just the floorid, so the room has no roomid and counts as new, while a tap on a room passes
  // its whole record. The add button calls nameFloor without arguments for the same reason.
  return (
    <EngineerPage
      overlay={nameDialog.dialog}
      title={groupStrings.roomFloor}
      right={
        <HeaderButton
          iconName="add"
          accessibilityLabel={groupStrings.addFloor}
          onPress={() => nameDialog.nameFloor()}
        />
      }
    >
      <RoomFloorList
        onNewRoom={({ floorid }) => nameDialog.nameRoom({ floorid })}
        onScrollBeginDrag={swipeRows.close}
        renderFloor={(floor) =>
          renderSwipeRow(
            `floor ${floor.floorid}`,
            floor.name,
            () =>
              runWithLoading(() => connection.deleteFloors([floor.floorid]), {
                done: groupStrings.successDeleteFloor,
                isDone: hasSucceeded,
              }),
            <ListRow isBold title={floor.name} onPress={rename(() => nameDialog.nameFloor(floor))} />,
          )
        }
        renderRoom={(room) =>
          renderSwipeRow(
            `room ${room.roomid}`,
            room.name,
            () => runWithLoading(() => connection.deleteRooms([room.roomid]), { isDone: hasSucceeded }),
            <ListRow isIndented title={room.name} onPress={rename(() => nameDialog.nameRoom(room))} />,
          )
        }
      />
    </EngineerPage>
  );
}
