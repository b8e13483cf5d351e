/*
 * Draws one section per floor, using the grouped data from the selector. The section header holds
 * the floor's row and the row for a new room, so both appear even for a floor without rooms, and
 * above the rooms. All rooms of a floor form a single list item, so they are rendered together.
 */
import type { ReactElement } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import type { FloorRecord, RoomRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { renderLockableScrollView } from '@/ui/drag/LockableScrollView';
import { ListRow } from '../kit/ListRow';
import { getListDataRoomFloor } from './engineerSelectors';

interface RoomFloorListProps {
  renderFloor: (floor: FloorRecord) => ReactElement;
  /**
   * The result is wrapped in a View with the roomid as its key, so the callback need not set a key
   * itself.
   */
  renderRoom: (room: RoomRecord) => ReactElement;
  /**
   * Gets the floor of the section in which the row was pressed. Both callers take just its
   * floorid.
   */
  onNewRoom: (floor: FloorRecord) => void;
  onScrollBeginDrag?: () => void;
}

/** Lists the floors of the home, each with its rooms and a row for adding one. */
export const RoomFloorList = ({
  renderFloor,
  renderRoom,
  onNewRoom,
  onScrollBeginDrag,
}: RoomFloorListProps) => (
  <SectionList
    sections={useAppSelector(getListDataRoomFloor)}
    keyExtractor={(_rooms, index) => String(index)}
    stickySectionHeadersEnabled={false}
    renderSectionHeader={({ section: { floor } }) => (
      <>
        {renderFloor(floor)}
        <ListRow isIndented title={groupStrings.newRoom} onPress={() => onNewRoom(floor)} />
      </>
    )}
    renderItem={({ item: rooms }) => (
      <>
        {rooms.map((room) => (
          <View key={room.roomid}>{renderRoom(room)}</View>
        ))}
      </>
    )}
    renderScrollComponent={renderLockableScrollView}
    onScrollBeginDrag={onScrollBeginDrag}
    contentContainerStyle={styles.list}
  />
);

const styles = StyleSheet.create({ list: { paddingBottom: 40 } });
