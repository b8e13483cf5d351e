/*
 * Lists the rooms floor by floor and lets the user tick several of them. The choice starts with
 * the rooms passed in and stays local until it is confirmed. Then `onDoneSelectRoom` gets the full
 * room records, not just their ids.
 */
import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { getListFloorWithOder, roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { FloorRecord, RoomRecord } from '@/store/types';
import { sceneStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowGroup, RowLabel } from '@/ui';
import { useHasChanged } from '@/ui/editing/useHasChanged';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';

interface SceneRoomPickerProps {
  roomsInScene?: readonly RoomRecord[];
  onDoneSelectRoom?: (rooms: readonly RoomRecord[]) => void;
}

/** Picker for the rooms in which a scene is shown. */
export function SceneRoomPicker({ roomsInScene = [], onDoneSelectRoom }: SceneRoomPickerProps) {
  const floors = useAppSelector(getListFloorWithOder);
  const rooms = useAppSelector(roomsSelector);
  // Only the initial prop is used. A chosen room that appears on none of the listed floors has no
  // row to untick, so it stays in the result.
  const [chosen, setChosen] = useState(roomsInScene);
  const [hasChange, setHasChange] = useState(false);

  // Ids are compared as strings here and below, so that 3 and "3" match.
  const getRoomsOnFloor = (floor: FloorRecord) =>
    rooms.filter(({ floorid }) => String(floorid) === String(floor.floorid));
  // Compares ids and not objects, because the records passed in needn't be the same objects as
  // those in the store.
  const isChosen = ({ roomid }: RoomRecord) => chosen.some((room) => String(room.roomid) === String(roomid));
  // With rooms 2 and 5 chosen, tapping 2 twice gives [5] and then [5, 2]. The ids are sorted
  // before they go to `useHasChanged`, so this order doesn't count as a difference.
  const toggle = (room: RoomRecord) => {
    setHasChange(true);
    setChosen(
      isChosen(room)
        ? chosen.filter(({ roomid }) => String(roomid) !== String(room.roomid))
        : [...chosen, room],
    );
  };
  return (
    <EditorScreen
      title={sceneStrings.settingScene}
      tabLabel={sceneStrings.rooms}
      isUnchanged={!hasChange}
      isUnsaved={useHasChanged(chosen.map(({ roomid }) => String(roomid)).sort())}
      onDone={() => onDoneSelectRoom?.(chosen)}
    >
      {!floors.some((floor) => getRoomsOnFloor(floor).length > 0) && (
        <EmptyListMessage text={emptyStrings.roomsToChoose} />
      )}
      {floors.map((floor) => {
        const floorRooms = getRoomsOnFloor(floor);
        // A floor without rooms gets no heading either.
        if (floorRooms.length === 0) return null;
        // The heading and its group are siblings in one array, so each needs its own key, such as
        // "3 name" and 3.
        return [
          <RowLabel key={`${floor.floorid} name`} leftTitle={floor.name} />,
          <RowGroup key={floor.floorid}>
            {floorRooms.map((room) => (
              <ChoiceRow
                key={room.roomid}
                isMultiple
                leftTitle={room.name}
                isActive={isChosen(room)}
                onPress={() => toggle(room)}
              />
            ))}
          </RowGroup>,
        ];
      })}
    </EditorScreen>
  );
}
