/*
 * Draws a grid in which only the tiles of the requested rows are mounted. The container has the
 * height of all rows and each tile is placed absolutely by its index in the full list, so leaving
 * tiles out neither moves the others nor changes the length of the scrolled content.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveDevice } from '@/cards/live/LiveDevice';
import { tileColumns, tileWidth } from '@/cards/tile/TileGrid';
import { getDeviceKey } from '@/store/automations/outputActions';
import type { DeviceRecord } from '@/store/types';
import { SPACE_MARGIN_DEVICE } from '@/ui/layout';
import { listKeys } from '@/ui/lists/listKeys';

interface RoomDeviceGridProps {
  items: readonly DeviceRecord[];
  /** First and last row to render. Both may lie outside the grid. */
  firstRow: number;
  lastRow: number;
}

/**
 * Distance from one tile to the next. It also serves as the step between columns, and the
 * scrolling parent uses it to convert offsets to rows.
 */
export const ROW_HEIGHT = tileWidth + SPACE_MARGIN_DEVICE;

/** Grid of live device tiles. The screen around it does the scrolling. */
export const RoomDeviceGrid = memo(function RoomDeviceGrid({
  items,
  firstRow,
  lastRow,
}: RoomDeviceGridProps) {
  // With 3 columns, rows -6 to 4 give the items from 0 up to, but not including, 15. Both ends are
  // clamped because `slice` would count a negative index from the end of the list.
  const from = Math.max(firstRow, 0) * tileColumns;
  // Made from the full list and read by absolute index, so a tile's key doesn't depend on which
  // rows are shown.
  const keys = listKeys(items, getDeviceKey);
  const shown = items.slice(from, Math.max(lastRow + 1, 0) * tileColumns);
  return (
    <View style={{ height: Math.ceil(items.length / tileColumns) * ROW_HEIGHT }}>
      {shown.map((device, i) => {
        const index = from + i;
        return (
          <View key={keys[index]} style={[styles.tile, getTilePosition(index)]}>
            <LiveDevice device={device} width={tileWidth} />
          </View>
        );
      })}
    </View>
  );
});

/**
 * With 3 columns, index 7 lies in row 2 and column 1, both counted from zero.
 */
const getTilePosition = (index: number) => ({
  top: Math.floor(index / tileColumns) * ROW_HEIGHT,
  left: SPACE_MARGIN_DEVICE + (index % tileColumns) * ROW_HEIGHT,
});

const styles = StyleSheet.create({ tile: { position: 'absolute' } });
