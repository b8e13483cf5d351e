import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { connection } from '@/connection';
import { confirm, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getLatestRecords } from '@/store/edits/sentChanges';
import { useAppStore, useCanEdit } from '@/store/hooks';
import { getListFloorWithOder } from '@/store/selectors/homeConfigSelectors';
import type { FloorRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { EditorScreen } from '@/ui';
import { isTablet } from '@/ui/layout';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { ListHeaderButtons } from '@/ui/lists/ListHeaderButtons';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { common } from '@/ui/theme';
import { OrderedRows } from '../OrderedRows';

/** The floors of the home. A tap opens the rooms of a floor or, in edit mode, the editor for its name. */
export function FloorList() {
  const store = useAppStore();
  const canEdit = useCanEdit();
  const [isEditing, setIsEditing] = useState(false);

  const changeEditing = (next: boolean) => {
    LayoutAnimation.configureNext(CustomLayoutSpring);
    setIsEditing(next);
  };
  const press = (floor: FloorRecord) => {
    navigation.open(isEditing ? 'addOrEditFloor' : 'floorDetail', { floor });
    setIsEditing(false);
  };
  const remove = ({ floorid }: FloorRecord) => {
    const rooms = getLatestRecords(store.getState(), 'rooms');
    if (rooms.some((room) => String(room.floorid) === String(floorid))) {
      showMessage(groupStrings.errorHasRoomInFloor);
      return;
    }
    confirm({
      title: groupStrings.warning,
      message: groupStrings.confirmDeleteFloor,
      onConfirm: () =>
        runWithLoading(() => connection.deleteFloors([floorid]), { done: groupStrings.successDeleteFloor }),
    });
  };

  return (
    <EditorScreen
      title={groupStrings.roomFloor}
      tabLabel={groupStrings.listFloor}
      hasBack={!isTablet}
      renderRight={
        canEdit
          ? () => (
              <ListHeaderButtons
                isEditing={isEditing}
                onChangeEditing={changeEditing}
                addLabel={groupStrings.addFloor}
                onAdd={() => navigation.open('addOrEditFloor')}
              />
            )
          : undefined
      }
      isList
    >
      <OrderedRows
        type="floors"
        selectItems={getListFloorWithOder}
        emptyText={emptyStrings.floors}
        keyOf={({ floorid }) => String(floorid)}
        iconName={isEditing ? 'more-horiz' : undefined}
        onPress={press}
        getRemovalAction={(floor) => ({
          title: groupStrings.delete,
          backgroundColor: common().STATUS_LOST_CONNECT_COLOR,
          onPress: () => remove(floor),
        })}
        onReorder={reorder}
        load={connection.getFloors}
      />
    </EditorScreen>
  );
}

async function reorder(floors: FloorRecord[]): Promise<boolean> {
  const floorOrders = floors.map(({ floorid }, index) => ({ floorid, order: index + 1 }));
  const { isDone } = await runWithLoading(() => connection.orderFloors(floorOrders), {
    done: groupStrings.updateFloorSuccess,
  });
  return isDone;
}
