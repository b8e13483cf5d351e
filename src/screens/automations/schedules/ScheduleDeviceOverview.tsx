import { DeviceSelect } from '@/cards';
import { groupByRoom } from '@/cards/tile/groupByRoom';
import { TileSections } from '@/cards/tile/TileGrid';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { navigation } from '@/handles/navigation';
import type { OutputAction } from '@/store/automations/outputActions';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import {
  getListFloorHasSchedule,
  getListRoomHasSchedule,
  getScheduledDevices,
} from '@/store/selectors/scheduleSelectors';
import { groupStrings, scheduleStrings } from '@/strings';
import { Body, ButtonIcon, CustomNavBar, TabPage, TabView } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { uiStrings } from '@/ui/uiStrings';

/** The devices that have schedules, grouped by room. */
export function ScheduleDeviceOverview() {
  const floors = useAppSelector(getListFloorHasSchedule);
  const rooms = useAppSelector(getListRoomHasSchedule);
  const devices = useAppSelector(getScheduledDevices);
  const canEdit = useCanEdit();
  const add = () => navigation.open('chooseDeviceSettingSchedule');

  // Scheduled devices without a room. A device keeps its schedules when it is removed from its room, and a favourite
  // can get schedules without being in a room.
  const usedRoomIds = new Set(rooms.map(({ roomid }) => String(roomid)));
  const devicesWithoutRoom = devices.filter(({ type, roomid }) => type && !usedRoomIds.has(String(roomid)));

  const renderTile = (device: OutputAction, width: number) => (
    <DeviceSelect
      typeSelectMode="onePress"
      width={width}
      iconName={getDefaultIconDevice(device)}
      deviceName={getDeviceName(device)}
      onPress={() => navigation.open('schedule', { device })}
    />
  );
  return (
    <Body>
      <CustomNavBar
        title={scheduleStrings.listScheduleDevice}
        renderRight={
          canEdit
            ? () => <ButtonIcon iconName="add" accessibilityLabel={uiStrings.add} onPress={add} />
            : undefined
        }
      />
      <TabView>
        {floors.map((floor) => (
          <TabPage key={floor.floorid} tabLabel={floor.name}>
            <TileSections
              sections={groupByRoom(
                rooms.filter(({ floorid }) => String(floorid) === String(floor.floorid)),
                devices,
              )}
              renderTile={renderTile}
            />
          </TabPage>
        ))}
        {devicesWithoutRoom.length > 0 && (
          <TabPage key="elsewhere" tabLabel={groupStrings.otherFloor}>
            <TileSections
              sections={[{ key: 'elsewhere', items: devicesWithoutRoom }]}
              renderTile={renderTile}
            />
          </TabPage>
        )}
        {floors.length + devicesWithoutRoom.length === 0 && (
          <TabPage key="none" tabLabel={scheduleStrings.settingSchedule}>
            <EmptyListMessage text={emptyStrings.schedules} canAdd={canEdit} />
          </TabPage>
        )}
      </TabView>
    </Body>
  );
}
