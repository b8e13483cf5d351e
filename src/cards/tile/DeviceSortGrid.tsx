import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import type { DeviceRecord } from '@/store/types';
import { type DragHandleProps, SortableList } from '@/ui/drag/SortableList';
import { homeIndicatorHeight, isTablet, SPACE_MARGIN_DEVICE } from '@/ui/layout';
import { windowSize } from '@/ui/screenSize';
import { DeviceTile } from './DeviceTile';
import { tileColumns } from './TileGrid';

interface DeviceSortGridProps {
  devices: readonly DeviceRecord[];
  /** Returns a device's room for its tile. Pass a stable function, because the tiles re-render for a new one. */
  roomNameOf?: (device: DeviceRecord) => string;
  onDrop: (devices: DeviceRecord[]) => void;
}

const COLUMNS = isTablet ? 6 : tileColumns;
const HALF_MARGIN = SPACE_MARGIN_DEVICE / 2;
/** Width of a tile. The grid is as wide as the window, because all pages with this grid fill the window. */
const tileWidth = (windowSize.width - 2 * HALF_MARGIN) / COLUMNS - 2 * HALF_MARGIN;

/** Grid of small device tiles that the user sorts by dragging. */
export function DeviceSortGrid({ devices, roomNameOf, onDrop }: DeviceSortGridProps) {
  const renderItem = useCallback(
    (device: DeviceRecord, handleProps: DragHandleProps) => (
      <View style={styles.cell}>
        <DeviceTile
          {...handleProps}
          width={tileWidth}
          iconName={device.camid ? 'ic-zw-camera' : getDefaultIconDevice(device)}
          deviceName={getDeviceName(device)}
          roomName={roomNameOf?.(device)}
        />
      </View>
    ),
    [roomNameOf],
  );
  return (
    <SortableList
      data={devices}
      keyOf={sortKey}
      columns={COLUMNS}
      renderItem={renderItem}
      onDrop={onDrop}
      contentContainerStyle={styles.grid}
    />
  );
}

/** Returns a unique key. Remotes share the `devid` of their blaster, and a device may be in several rooms. */
export const sortKey = ({ camid, devid, remoteid, roomid }: DeviceRecord): string =>
  [camid, devid, remoteid, roomid].join(' ');

const styles = StyleSheet.create({
  grid: { padding: HALF_MARGIN, paddingBottom: Math.max(24, homeIndicatorHeight) },
  cell: { flex: 1, padding: HALF_MARGIN },
});
