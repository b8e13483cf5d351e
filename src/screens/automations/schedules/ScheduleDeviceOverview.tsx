import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { DeviceSelect } from '@/devices/cards';
import { TileSections } from '@/devices/cards/tile/TileGrid';
import { navigation } from '@/handles/navigation';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import {
  getListFloorHasSchedule,
  getListRoomHasSchedule,
  getScheduledDevices,
} from '@/store/selectors/scheduleSelectors';
import { scheduleStrings } from '@/strings';
import { Body, ButtonIcon, CustomNavBar, TabPage, TabView } from '@/ui';
import { EmptyNote } from '@/ui/lists/EmptyNote';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { uiStrings } from '@/ui/uiStrings';

/** The devices that do something by themselves at a set time, room by room. */
export function ScheduleDeviceOverview() {
  useAppSelector(({ config }) => config.language);
  const floors = useAppSelector(getListFloorHasSchedule);
  const rooms = useAppSelector(getListRoomHasSchedule);
  const devices = useAppSelector(getScheduledDevices);
  const canEdit = useCanEdit();
  const add = () => navigation.open('chooseDeviceSettingSchedule');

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
              sections={rooms
                .filter(({ floorid }) => String(floorid) === String(floor.floorid))
                .map(({ roomid, name }) => ({
                  key: String(roomid),
                  title: name,
                  items: devices.filter((device) => String(device.roomid) === String(roomid)),
                }))}
              renderTile={(device, width) => (
                <DeviceSelect
                  typeSelectMode="onePress"
                  width={width}
                  iconName={getDefaultIconDevice(device)}
                  deviceName={getDeviceName(device)}
                  onPress={() => navigation.open('schedule', { device })}
                />
              )}
            />
          </TabPage>
        ))}
        {floors.length === 0 && (
          <TabPage key="none" tabLabel={scheduleStrings.settingSchedule}>
            <EmptyNote text={emptyStrings.schedules} canAdd={canEdit} />
          </TabPage>
        )}
      </TabView>
    </Body>
  );
}
