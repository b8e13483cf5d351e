import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { compareByOrder, getListFloorWithOder, roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { Id } from '@/store/types';
import { groupStrings } from '@/strings';
import { Row, RowLabel } from '../rows';
import { ActionSheet } from './ActionSheet';
import type { SheetHandle } from './useSheet';

interface RoomSheetProps {
  ref: Ref<SheetHandle>;
  title?: string;
  /** Whether the sheet has a row that removes the devices from their room. It calls `onChoose` with -1. */
  canLeave?: boolean;
  onChoose: (roomid: Id) => void;
  onHide?: () => void;
}

const NO_ROOM = -1;

/** Sheet for choosing a room of the home. The rooms are listed by floor. */
export function RoomSheet({
  ref,
  title = groupStrings.addDeviceToRoom,
  canLeave = false,
  onChoose,
  onHide,
}: RoomSheetProps) {
  const floors = useAppSelector(getListFloorWithOder);
  const rooms = useAppSelector(roomsSelector);
  const renderRooms = () => (
    <View style={styles.rooms}>
      {canLeave && <Row leftTitle={groupStrings.addToNewRoom} onPress={() => onChoose(NO_ROOM)} />}
      {floors.map((floor) => [
        <RowLabel key={floor.floorid} leftTitle={floor.name} style={styles.floor} />,
        ...rooms
          .filter(({ floorid }) => String(floorid) === String(floor.floorid))
          .sort(compareByOrder)
          .map(({ roomid, name }) => (
            <Row key={`${floor.floorid} ${roomid}`} leftTitle={name} onPress={() => onChoose(roomid)} />
          )),
      ])}
    </View>
  );
  return (
    <ActionSheet
      ref={ref}
      title={title}
      renderMiddle={renderRooms}
      bottomTitle={groupStrings.cancel}
      defaultWidth
      onHide={onHide}
    />
  );
}

const styles = StyleSheet.create({
  floor: { paddingHorizontal: 16 },
  rooms: { backgroundColor: '#3C3E43' },
});
