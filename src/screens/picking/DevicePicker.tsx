/*
 * Offers the home's devices on tabs, one for devices without a room and one for each floor, and
 * collects the ticked ones. Selectors apply the options first, then the group, room and search
 * filters here narrow the result before it is split into pages. The selection is kept apart from
 * these pages, so ticked devices stay chosen while a search hides them. Done hands the selection
 * to the caller, who closes the screen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DeviceSelect } from '@/cards';
import { groupByRoom } from '@/cards/tile/groupByRoom';
import { TileSections } from '@/cards/tile/TileGrid';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { showMessage } from '@/handles/feedback';
import { getDeviceKey } from '@/store/automations/outputActions';
import { useAppSelector } from '@/store/hooks';
import {
  getListDeviceInRoom,
  getListDeviceWithOutRoom,
  getListFloorHasDeviceSelect,
} from '@/store/selectors/deviceSelectors';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { SelectOptions } from '@/store/selectors/selectionModes';
import { getHasName } from '@/store/services/searchHelpers';
import type { DeviceRecord, RoomRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { Body, ButtonLabelBorder, CustomNavBar, SearchInput, TabPage, TabView } from '@/ui';
import { useUnsavedWarning } from '@/ui/editing/unsavedChanges';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { uiStrings } from '@/ui/uiStrings';

interface DevicePickerProps extends SelectOptions {
  /** Room whose devices aren't offered. */
  withOutRoom?: Pick<RoomRecord, 'roomid'>;
  /** Called with the devices in the order of selection. It has to close the picker. */
  onDoneSelectDevice?: (devices: DeviceRecord[]) => void;
}

/** Screen for choosing devices of the home, by room or by name. */
export function DevicePicker({ onDoneSelectDevice, ...parameters }: DevicePickerProps) {
  // Keeps the same object, so that the memoised selectors can reuse their results.
  const [options] = useState(parameters);
  // The selectors get the options of the first render, so later changes to these props have no
  // effect while the picker is open.
  const devicesInRooms = useAppSelector((state) => getListDeviceInRoom(state, options));
  const roomlessDevices = useAppSelector((state) => getListDeviceWithOutRoom(state, options));
  const floors = useAppSelector((state) => getListFloorHasDeviceSelect(state, options));
  const rooms = useAppSelector(roomsSelector);
  const [search, setSearch] = useState('');
  // Copies of the chosen records, in the order of selection. A device that is removed and ticked
  // again moves to the end.
  const [chosen, setChosen] = useState<DeviceRecord[]>([]);
  // One chosen device is enough for the selection to count as unsaved.
  useUnsavedWarning(chosen.length > 0);

  const { withOutGroup, withOutRoom } = options;
  // Without a group id nothing is excluded. This check comes first, because otherwise devices
  // without a `groupid` would equal the missing id and disappear.
  const isOutsideGroup = ({ groupid }: DeviceRecord) =>
    withOutGroup?.groupid === undefined || groupid !== withOutGroup.groupid;
  const isShown = (device: DeviceRecord) => isOutsideGroup(device) && getHasName(device, search);
  // Filtered by group but not by search, so this list tells whether the home has such devices at
  // all, whatever has been typed.
  const newDevices = roomlessDevices.filter(isOutsideGroup);

  // Ids are compared as text, because they occur both as 1 and as '1'. Devices of the excluded
  // room disappear along with it, since `groupByRoom` is given only the remaining rooms.
  const getRooms = (floorid: unknown) =>
    rooms.filter(
      (room) =>
        String(room.floorid) === String(floorid) && String(room.roomid) !== String(withOutRoom?.roomid),
    );

  // The tab for devices without a room comes first and exists only if there are some. Floors
  // follow in the order of the selector, each with its rooms as sections.
  const pages = [
    ...(newDevices.length > 0
      ? [
          {
            key: 'new',
            title: groupStrings.otherFloor,
            sections: [{ key: 'new', items: newDevices.filter(isShown) }],
          },
        ]
      : []),
    ...floors.map(({ floorid, name }) => ({
      key: String(floorid),
      title: name,
      sections: groupByRoom(getRooms(floorid), devicesInRooms.filter(isShown)),
    })),
  ];
  // Spaces alone don't count as a search, so they don't remove empty tabs.
  const isSearching = search.trim() !== '';
  // A search drops the tabs without a match: if "rad" fits only a remote without a room, just the
  // first tab remains. Without a search, a floor keeps its tab even if the filters have emptied
  // it.
  const shownPages = isSearching
    ? pages.filter(({ sections }) => sections.some(({ items }) => items.length > 0))
    : pages;

  const renderTile = (device: DeviceRecord, width: number) => {
    // Devices are compared by key, because `chosen` holds copies that are never the same object as
    // the listed record. The `devid` alone wouldn't do, since several remotes can share one.
    const isSameDevice = (other: DeviceRecord) => getDeviceKey(other) === getDeviceKey(device);
    return (
      <DeviceSelect
        width={width}
        iconName={getDefaultIconDevice(device)}
        deviceName={getDeviceName(device)}
        onlyOneSelect
        isSelect={chosen.some(isSameDevice)}
        onChangeSelect={() =>
          setChosen((devices) =>
            devices.some(isSameDevice)
              ? devices.filter((other) => !isSameDevice(other))
              : [...devices, { ...device }],
          )
        }
      />
    );
  };
  // An empty selection only shows a message and leaves the picker open. Otherwise the whole
  // selection is passed on, including devices that the current search hides.
  const done = () => {
    if (chosen.length > 0) onDoneSelectDevice?.(chosen);
    else showMessage(groupStrings.errorNotSelectDevice);
  };

  // If no page is left, a single placeholder tab takes their place. Its text tells a search
  // without matches from a home with nothing to choose.
  return (
    <Body>
      <CustomNavBar
        title={groupStrings.addDevices}
        renderRight={() => <ButtonLabelBorder title={groupStrings.done} onPress={done} />}
      />
      <SearchInput
        width="auto"
        placeholder={groupStrings.inputSearch}
        onChangeText={setSearch}
        style={styles.search}
      />
      <TabView>
        {shownPages.map(({ key, title, sections }) => (
          <TabPage key={key} tabLabel={title}>
            <TileSections sections={sections} renderTile={renderTile} />
          </TabPage>
        ))}
        {shownPages.length === 0 && (
          <TabPage key="none" tabLabel={groupStrings.devices}>
            <EmptyListMessage text={isSearching ? uiStrings.nothingFound : emptyStrings.devicesToChoose} />
          </TabPage>
        )}
      </TabView>
    </Body>
  );
}

const styles = StyleSheet.create({ search: { marginTop: 12, marginHorizontal: 16 } });
