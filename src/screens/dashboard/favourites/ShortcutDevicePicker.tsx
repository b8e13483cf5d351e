import { DeviceSelect } from '@/cards';
import { groupByRoom } from '@/cards/tile/groupByRoom';
import { TileSections } from '@/cards/tile/TileGrid';
import { connection } from '@/connection';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import { getListDevice, getListFloorHasDeviceSelect } from '@/store/selectors/deviceSelectors';
import { getListFloorWithOder } from '@/store/selectors/homeConfigSelectors';
import { selectCurrentUserId } from '@/store/selectors/memberSelectors';
import { getListRoomsInFloor, isFavouriteOf } from '@/store/selectors/shortcutSelectors';
import type { DeviceRecord, FloorRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import { Body, CustomNavBar, TabPage, TabView } from '@/ui';
import { isTablet } from '@/ui/layout';
import { getUserShortcutFields } from './getUserShortcutFields';

/** Lists the devices of each floor, so that the user can choose the favourites. */
export function ShortcutDevicePicker({ onBack }: { onBack?: () => void }) {
  const floors = useAppSelector((state) =>
    isTablet ? getListFloorWithOder(state) : getListFloorHasDeviceSelect(state),
  );
  return (
    <>
      <CustomNavBar title={dashboardStrings.selectShortcutDevices} onLeft={onBack} />
      <TabView>
        {floors.map((floor) => (
          <TabPage key={floor.floorid} tabLabel={floor.name}>
            <ShortcutDevicesInFloor floor={floor} />
          </TabPage>
        ))}
      </TabView>
    </>
  );
}

export const ShortcutDeviceTabs = () => (
  <Body>
    <ShortcutDevicePicker />
  </Body>
);

function ShortcutDevicesInFloor({ floor }: { floor: FloorRecord }) {
  const rooms = useAppSelector((state) => getListRoomsInFloor(state, { floor }));
  const devices = useAppSelector(getListDevice);
  const user = useAppSelector(selectCurrentUserId);
  return (
    <TileSections
      sections={groupByRoom(rooms, devices)}
      renderTile={(device, width) => (
        <DeviceSelect
          width={width}
          iconName={getDefaultIconDevice(device)}
          deviceName={getDeviceName(device)}
          isSelect={isFavouriteOf(device, user)}
          selectLoading
          onChangeSelect={(isSelect, done) => void save(device, isSelect).then(done, done)}
        />
      )}
    />
  );
}

const save = ({ type, devid, remoteid }: DeviceRecord, isFavourite: boolean) =>
  type === 'IR' || type === 'IRV2'
    ? connection.addOrEditRemote([{ remoteid, ...getUserShortcutFields(isFavourite) }])
    : connection.updateInfoDevices([{ devid, ...getUserShortcutFields(isFavourite) }]);
