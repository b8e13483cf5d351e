/*
 * Shows the user's favourite devices in a grid with the name of each one's room, and hands the
 * complete new order to `Analitics` after a drop.
 */
import { useCallback } from 'react';
import { DeviceSortGrid } from '@/cards/tile/DeviceSortGrid';
import { useAppSelector } from '@/store/hooks';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import { getListShortcutDeviceWithOrder, keyOfDevice } from '@/store/selectors/shortcutSelectors';
import { Analitics } from '@/store/services/logs/Analitics';
import type { DeviceRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import { Body, CustomNavBar, SingleTabView } from '@/ui';

/** Screen for dragging the favourite devices into a custom order. Each drop is saved at once. */
export function SortFavoriteDevices() {
  const devices = useAppSelector(getListShortcutDeviceWithOrder);
  const rooms = useAppSelector(roomsSelector);
  // Ids are compared as strings, so room 3 also matches `'3'`. A device whose room isn't found
  // gets an empty name. The function changes only with `rooms`.
  const roomNameOf = useCallback(
    ({ roomid }: DeviceRecord) => rooms.find((room) => String(room.roomid) === String(roomid))?.name ?? '',
    [rooms],
  );
  // The position in the dropped list becomes the order, counted from 0: dropping B before A saves
  // B as 0 and A as 1.
  const saveOrder = (sorted: DeviceRecord[]) =>
    Analitics.devicesFavoriteUpdateOrder(
      sorted.map((device, order) => ({ key: String(keyOfDevice(device)), order })),
    );
  return (
    <Body paddingLeft={false}>
      <CustomNavBar title={dashboardStrings.sortDevicesFavorite} />
      <SingleTabView tabLabel={dashboardStrings.sortDevices}>
        <DeviceSortGrid devices={devices} roomNameOf={roomNameOf} onDrop={saveOrder} />
      </SingleTabView>
    </Body>
  );
}
