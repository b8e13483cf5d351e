/*
 * Lets the user pick a room in two steps, first a floor and then one of its rooms. The caller's
 * callback travels through the floor step unchanged and receives the room directly from the second
 * screen. Each screen keeps its own highlighted row in local state.
 */
import { useState } from 'react';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getRoomsInFloorSelector } from '@/store/selectors/cameraSelectors';
import { floorsSelector } from '@/store/selectors/homeConfigSelectors';
import type { FloorRecord, Id, RoomRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { ChoiceRow, EditorScreen, FormRow, RowGroup } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';

interface CameraFloorPickerProps {
  onDone: (room: RoomRecord) => void;
}

/** First step of choosing the camera's room: its floor. */
export function CameraFloorPicker({ onDone }: CameraFloorPickerProps) {
  const floors = useAppSelector(floorsSelector);
  // Starts empty, so no floor is highlighted on opening, even if the camera already has a room.
  const [chosen, setChosen] = useState<Id>();
  return (
    <EditorScreen title={cameraStrings.camera} tabLabel={cameraStrings.selectFloor}>
      {floors.length === 0 && <EmptyListMessage text={emptyStrings.roomsToChoose} />}
      <RowGroup>
        {floors.map((floor) => (
          <FormRow
            key={floor.floorid}
            leftTitle={floor.name}
            isActive={floor.floorid === chosen}
            onPress={() => {
              setChosen(floor.floorid);
              // Hands over the whole floor record, by which the next screen selects its rooms.
              navigation.open('selectRoom', { floor, onDone });
            }}
          />
        ))}
      </RowGroup>
    </EditorScreen>
  );
}

interface CameraRoomPickerProps extends CameraFloorPickerProps {
  floor: FloorRecord;
}

/** List of the rooms on a floor. A tap selects a room at once; "Done" returns to the camera. */
export function CameraRoomPicker({ floor, onDone }: CameraRoomPickerProps) {
  const rooms = useAppSelector((state) => getRoomsInFloorSelector(state, { floor }));
  // Only marks the tapped row and tells the screen whether anything was chosen; the camera's
  // current room isn't preselected.
  const [chosen, setChosen] = useState<Id>();
  return (
    <EditorScreen
      title={cameraStrings.camera}
      tabLabel={cameraStrings.selectRoom}
      isUnchanged={chosen === undefined}
      isUnsaved={false}
      onDone={() => navigation.jump('addCamera')}
    >
      {rooms.length === 0 && <EmptyListMessage text={emptyStrings.roomsToChoose} />}
      <RowGroup>
        {rooms.map((room) => (
          <ChoiceRow
            key={room.roomid}
            leftTitle={room.name}
            isActive={room.roomid === chosen}
            onPress={() => {
              setChosen(room.roomid);
              // Runs on every tap, so after taps on two rooms the caller has been given both, the
              // last one last. "Done" therefore only has to navigate.
              onDone(room);
            }}
          />
        ))}
      </RowGroup>
    </EditorScreen>
  );
}
