import type { ReactElement } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { latestRecords } from '@/store/edits/sentChanges';
import { useAppStore } from '@/store/hooks';
import type { FloorRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { Icon, SmartSwipeRow } from '@/ui';
import { useSwipeRows } from '@/ui/lists/useSwipeRows';
import { colours } from '../kit/colours';
import { EngineerPage, HeaderButton } from '../kit/EngineerPage';
import { ListRow } from '../kit/ListRow';
import { RoomFloorList } from './RoomFloorList';
import { useNameDialog } from './useNameDialog';

const BUTTON_WIDTH = 75;

/** Lists the floors and rooms of the home. A tap renames one, and a swipe reveals the button that deletes it. */
export function EngineerRoomFloor() {
  const store = useAppStore();
  const swiping = useSwipeRows();
  const naming = useNameDialog();

  const swipeRow = (key: string, name: string, remove: () => void, row: ReactElement) => (
    <SmartSwipeRow
      {...swiping.row(key)}
      buttonWidth={BUTTON_WIDTH}
      right={[
        {
          label: `${groupStrings.delete}: ${name}`,
          backgroundColor: colours.danger,
          onPress() {
            swiping.close();
            remove();
          },
          component: () => <Icon name="delete" size={24} color="white" />,
        },
      ]}
    >
      {row}
    </SmartSwipeRow>
  );
  const removeFloor = ({ floorid }: FloorRecord) => {
    if (latestRecords(store.getState(), 'rooms').some((room) => String(room.floorid) === String(floorid))) {
      showMessage(groupStrings.errorHasRoomInFloor, { okText: groupStrings.ok });
      return;
    }
    void runWithLoading(() => connection.deleteFloors([floorid]), {
      done: groupStrings.successDeleteFloor,
      isDone: hasSucceeded,
    });
  };
  const rename = (open: () => void) => () => {
    swiping.close();
    open();
  };

  return (
    <EngineerPage
      over={naming.dialog}
      title={groupStrings.roomFloor}
      right={
        <HeaderButton
          iconName="add"
          accessibilityLabel={groupStrings.addFloor}
          onPress={() => naming.nameFloor()}
        />
      }
    >
      <RoomFloorList
        onNewRoom={({ floorid }) => naming.nameRoom({ floorid })}
        onScrollBeginDrag={swiping.close}
        renderFloor={(floor) =>
          swipeRow(
            `floor ${floor.floorid}`,
            floor.name,
            () => removeFloor(floor),
            <ListRow isBold title={floor.name} onPress={rename(() => naming.nameFloor(floor))} />,
          )
        }
        renderRoom={(room) =>
          swipeRow(
            `room ${room.roomid}`,
            room.name,
            () => runWithLoading(() => connection.deleteRooms([room.roomid]), { isDone: hasSucceeded }),
            <ListRow isIndented title={room.name} onPress={rename(() => naming.nameRoom(room))} />,
          )
        }
      />
    </EngineerPage>
  );
}
