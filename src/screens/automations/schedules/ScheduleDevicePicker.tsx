import { useState } from 'react';
import { DeviceSelect } from '@/cards';
import { groupByRoom } from '@/cards/tile/groupByRoom';
import { TileSections } from '@/cards/tile/TileGrid';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getDeviceKey } from '@/store/automations/outputActions';
import { useAppSelector } from '@/store/hooks';
import { compareByOrder, getListFloorWithOder, roomsSelector } from '@/store/selectors/homeConfigSelectors';
import { listDeviceCanSetSchedule } from '@/store/selectors/scheduleSelectors';
import type { DeviceRecord } from '@/store/types';
import { scheduleStrings } from '@/strings';
import { Body, ButtonLabelBorder, CustomNavBar, TabPage, TabView } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';

/** Picker for the device of a new schedule. */
export function ScheduleDevicePicker() {
  const floors = useAppSelector(getListFloorWithOder);
  const rooms = useAppSelector(roomsSelector);
  const devices = useAppSelector(listDeviceCanSetSchedule);
  const [chosen, setChosen] = useState<DeviceRecord>();

  const done = () => {
    if (chosen) navigation.open('schedule', { device: chosen, fromScene: 'chooseDeviceSettingSchedule' });
    else showMessage(scheduleStrings.errorNotSelectDevice);
  };
  return (
    <Body>
      <CustomNavBar
        title={scheduleStrings.chooseDevice}
        renderRight={() => <ButtonLabelBorder title={scheduleStrings.done} onPress={done} />}
      />
      <TabView>
        {floors.map((floor) => (
          <TabPage key={floor.floorid} tabLabel={floor.name}>
            <TileSections
              emptyText={emptyStrings.devicesToChoose}
              sections={groupByRoom(
                rooms.filter(({ floorid }) => String(floorid) === String(floor.floorid)).sort(compareByOrder),
                devices,
              )}
              renderTile={(device, width) => (
                <DeviceSelect
                  onlyOneSelect
                  isSelect={!!chosen && getDeviceKey(chosen) === getDeviceKey(device)}
                  width={width}
                  iconName={getDefaultIconDevice(device)}
                  deviceName={getDeviceName(device)}
                  onChangeSelect={() => setChosen(device)}
                />
              )}
            />
          </TabPage>
        ))}
        {floors.length === 0 && (
          <TabPage key="none" tabLabel={scheduleStrings.floor}>
            <EmptyListMessage text={emptyStrings.roomsForEditors} />
          </TabPage>
        )}
      </TabView>
    </Body>
  );
}
