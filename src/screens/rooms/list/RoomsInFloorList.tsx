/*
 * Lists the rooms of one floor as cards, or the empty message if there are none. The list is
 * virtualized: it starts with eight cards, adds up to three per batch and keeps about five screen
 * heights mounted, which limits the work for a floor with many rooms.
 */
import { useCallback } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { getRoomsInFloorHasDeviceSelector } from '@/store/selectors/roomDetailSelectors';
import type { FloorRecord, RoomRecord } from '@/store/types';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { NoRooms } from './NoRooms';
import { RoomCard } from './RoomCard';

interface RoomsInFloorListProps {
  floor: FloorRecord;
  /** Read by the `TabView` around the list. */
  tabLabel?: string;
}

export function RoomsInFloorList({ floor }: RoomsInFloorListProps) {
  const rooms = useAppSelector((state) => getRoomsInFloorHasDeviceSelector(state, { floor }));
  // Keeps its identity until the floor changes, since a new function would make the list render
  // its rows again.
  const renderItem = useCallback(
    ({ item }: { item: RoomRecord }) => <RoomCard floor={floor} room={item} />,
    [floor],
  );
  return (
    <FlatList
      data={rooms}
      renderItem={renderItem}
      keyExtractor={({ roomid }) => String(roomid)}
      ListEmptyComponent={<NoRooms />}
      initialNumToRender={8}
      windowSize={5}
      maxToRenderPerBatch={3}
      updateCellsBatchingPeriod={16}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * On phones the bottom padding includes the height of the tab bar, so the last card can be
 * scrolled clear of it.
 */
const styles = StyleSheet.create({
  list: { gap: 12, padding: 16, paddingBottom: isTablet ? 16 : tabbarHeightContain + 7 },
});
