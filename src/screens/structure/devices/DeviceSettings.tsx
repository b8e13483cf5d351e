import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { deleteDevices, getDeletionQuestion } from '@/cards/deviceManagement/changeDevice';
import { moveDevices, UNASSIGNED_ID } from '@/cards/deviceManagement/moveDevices';
import { useSelection } from '@/cards/deviceManagement/useSelection';
import { confirm } from '@/handles/feedback';
import { getDeviceKey } from '@/store/automations/outputActions';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { DeviceRecord, Id } from '@/store/types';
import { groupStrings } from '@/strings';
import { Body, ButtonLabelBorder, CustomNavBar, MoreAction, TabView } from '@/ui';
import { isTablet } from '@/ui/layout';
import { registerMoreAction, useMoreAction } from '@/ui/panels/useMoreAction';
import { RoomSheet } from '@/ui/sheets/RoomSheet';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { HubRadios } from '../joining/HubRadios';
import { BlasterRow } from './BlasterRow';
import { DeviceRow } from './DeviceRow';
import { DeviceTab } from './DeviceTab';
import {
  selectConfigurableDevices,
  selectDevicesByFloor,
  selectIrDevices,
  selectNewDevices,
} from './deviceTabs';

const HUBS_TAB = 0;
const IR_TAB = 1;
const NEW_DEVICES_TAB = 2;

/** All devices of the home. The user can add, rename and try out devices, and move several to a room at once. */
export function DeviceSettings() {
  const devices = useAppSelector(selectConfigurableDevices);
  const remotes = useAppSelector(selectIrDevices);
  const newSections = useAppSelector(selectNewDevices);
  const floors = useAppSelector(selectDevicesByFloor);
  const hasRooms = useAppSelector((state) => roomsSelector(state).length > 0);
  const canEdit = useCanEdit();
  const [tab, setTab] = useState(HUBS_TAB);
  const { choose: chooseFrom, sheet } = useChoiceSheet();
  const openSheet = useRef(chooseFrom);

  const selection = useSelection(devices);
  const { chosen, isChoosing } = selection;
  const chosenKeys = new Set(chosen.map(getDeviceKey));

  const listedDevices = useRef<DeviceRecord[]>([]);
  // On the IR tab, selects only remotes. IR blasters can't be selected, because they have their own menu.
  const chooseAll = () =>
    selection.chooseAll(
      tab === IR_TAB ? listedDevices.current.filter(({ irtype }) => irtype) : listedDevices.current,
    );
  const endAfterSuccess = ({ isDone }: { isDone: boolean }) => isDone && selection.end();

  const confirmRemoval = () =>
    confirm({
      title: groupStrings.warning,
      message: getDeletionQuestion(chosen, devices),
      onConfirm() {
        for (const request of deleteDevices(chosen, devices)) request.then(endAfterSuccess);
      },
    });

  const roomSheet = useRef<SheetHandle>(null);
  const [isChoosingRoom, setIsChoosingRoom] = useState(false);
  const moveToRoom = (roomid: Id) => {
    roomSheet.current?.hide();
    const text =
      String(roomid) === UNASSIGNED_ID
        ? groupStrings.deleteDeviceInRoomSuccess
        : groupStrings.addDeviceToRoomSuccess;
    for (const request of moveDevices(chosen, roomid, { devices: text, remotes: text })) {
      request.then(endAfterSuccess);
    }
  };

  const hasChosen = chosen.length > 0;
  useMoreAction(isChoosing && tab !== HUBS_TAB && !isChoosingRoom, {
    leftButton: {
      iconName: 'done_all',
      iconColor: hasChosen ? palette.PANNEL_ICON_ACTIVE : palette.PANNEL_ICON_INACTIVE,
      accessibilityLabel: uiStrings.selectAll,
      onPress: chooseAll,
    },
    middleButton:
      hasChosen && hasRooms
        ? {
            title: groupStrings.addDeviceToRoom,
            color: palette.PANNEL_TEXT_ACTIVE,
            onPress() {
              setIsChoosingRoom(true);
              roomSheet.current?.show();
            },
          }
        : undefined,
    rightButton: hasChosen
      ? {
          iconName: 'delete',
          iconColor: palette.PANNEL_ICON_ACTIVE,
          accessibilityLabel: groupStrings.delete,
          onPress: confirmRemoval,
        }
      : undefined,
  });

  const renderDevice = (device: DeviceRecord) => (
    <DeviceRow
      device={device}
      isChosen={chosenKeys.has(getDeviceKey(device))}
      onChoose={canEdit ? selection.toggle : undefined}
      chooseFrom={openSheet.current}
    />
  );
  const renderIr = (device: DeviceRecord) =>
    device.irtype ? (
      renderDevice(device)
    ) : (
      <BlasterRow device={device} devices={devices} chooseFrom={openSheet.current} />
    );

  const changeTab = ({ i }: { i: number }) => {
    Keyboard.dismiss();
    setTab(i);
    if (i !== HUBS_TAB) selection.end();
  };
  const isInSelection = isChoosing && tab !== HUBS_TAB;
  const hasDeviceTabs =
    newSections[0].devices.length > 0 || floors.some(({ sections }) => sections.some(hasDevices));

  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar
        title={isInSelection ? groupStrings.selected(chosen.length) : groupStrings.devicesTitle}
        back={!isTablet && !isInSelection}
        renderRight={
          isInSelection
            ? () => <ButtonLabelBorder title={groupStrings.cancel} onPress={selection.end} />
            : undefined
        }
      />
      <TabView onChangeTab={changeTab}>
        <HubRadios key="hubs" tabLabel={groupStrings.listHC} />
        <DeviceTab
          key="ir"
          tabLabel="IR"
          sections={remotes}
          renderDevice={renderIr}
          isShown={tab === IR_TAB}
          listedDevices={listedDevices}
        />
        {hasDeviceTabs && (
          <DeviceTab
            key="new"
            tabLabel={groupStrings.otherFloor}
            sections={newSections}
            renderDevice={renderDevice}
            isShown={tab === NEW_DEVICES_TAB}
            listedDevices={listedDevices}
            hasSearch={newSections[0].devices.length > 0}
          />
        )}
        {hasDeviceTabs &&
          floors.map(({ floor, sections: rooms }, index) => (
            <DeviceTab
              key={floor.floorid}
              tabLabel={floor.name}
              sections={rooms}
              renderDevice={renderDevice}
              isShown={tab === NEW_DEVICES_TAB + 1 + index}
              listedDevices={listedDevices}
              hasSearch={rooms.some(hasDevices)}
            />
          ))}
      </TabView>
      {sheet}
      <RoomSheet
        ref={roomSheet}
        canLeave={tab > NEW_DEVICES_TAB}
        onChoose={moveToRoom}
        onHide={() => setIsChoosingRoom(false)}
      />
      {isTablet && <MoreAction ref={registerMoreAction} />}
    </Body>
  );
}

const hasDevices = ({ devices }: { devices: unknown[] }) => devices.length > 0;

const palette = common();
