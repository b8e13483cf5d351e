import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { deleteDevices, deletionQuestion } from '@/cards/settings/changeDevice';
import { moveDevices, NO_ROOM_ID } from '@/cards/settings/moveDevices';
import { useSelection } from '@/cards/settings/useSelection';
import { confirm } from '@/handles/feedback';
import { deviceKey } from '@/store/automations/outputActions';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { DeviceRecord, Id } from '@/store/types';
import { groupStrings } from '@/strings';
import { Body, ButtonLabelBorder, CustomNavBar, MoreAction, TabView } from '@/ui';
import { isTablet } from '@/ui/layout';
import { registerActionPanel, useActionPanel } from '@/ui/panels/useActionPanel';
import { RoomSheet } from '@/ui/sheets/RoomSheet';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { HubRadios } from '../joining/HubRadios';
import { BlasterRow } from './BlasterRow';
import { DeviceRow } from './DeviceRow';
import { DeviceTab } from './DeviceTab';
import { configurableDevices, devicesByFloor, irDevices, newDevices } from './deviceTabs';

const HUBS = 0;
const IR = 1;
const NEW = 2;

/** All devices of the home. The user can add, rename and try out devices, and move several to a room at once. */
export function DeviceSettings() {
  const devices = useAppSelector(configurableDevices);
  const remotes = useAppSelector(irDevices);
  const fresh = useAppSelector(newDevices);
  const floors = useAppSelector(devicesByFloor);
  const hasRooms = useAppSelector((state) => roomsSelector(state).length > 0);
  const canEdit = useCanEdit();
  const [tab, setTab] = useState(HUBS);
  const { choose: chooseFrom, sheet } = useChoiceSheet();
  const openSheet = useRef(chooseFrom);

  const selection = useSelection(devices);
  const { chosen, isChoosing } = selection;
  const chosenKeys = new Set(chosen.map(deviceKey));

  const listed = useRef<DeviceRecord[]>([]);
  // Blasters can't be selected. They have their own menu.
  const chooseAll = () =>
    selection.chooseAll(tab === IR ? listed.current.filter(({ irtype }) => irtype) : listed.current);
  const endAfterSuccess = ({ isDone }: { isDone: boolean }) => isDone && selection.end();

  const askToRemove = () =>
    confirm({
      title: groupStrings.warning,
      message: deletionQuestion(chosen, devices),
      onConfirm() {
        for (const answer of deleteDevices(chosen, devices)) answer.then(endAfterSuccess);
      },
    });

  const roomSheet = useRef<SheetHandle>(null);
  const [isChoosingRoom, setIsChoosingRoom] = useState(false);
  const move = (roomid: Id) => {
    roomSheet.current?.hide();
    const text =
      String(roomid) === NO_ROOM_ID
        ? groupStrings.deleteDeviceInRoomSuccess
        : groupStrings.addDeviceToRoomSuccess;
    for (const answer of moveDevices(chosen, roomid, { devices: text, remotes: text })) {
      answer.then(endAfterSuccess);
    }
  };

  const hasChosen = chosen.length > 0;
  useActionPanel(isChoosing && tab !== HUBS && !isChoosingRoom, {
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
          onPress: askToRemove,
        }
      : undefined,
  });

  const renderDevice = (device: DeviceRecord) => (
    <DeviceRow
      device={device}
      isChosen={chosenKeys.has(deviceKey(device))}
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
    if (i !== HUBS) selection.end();
  };
  const isInSelection = isChoosing && tab !== HUBS;
  const hasPlaces = fresh[0].devices.length > 0 || floors.some(({ sections }) => sections.some(hasDevices));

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
          isShown={tab === IR}
          listed={listed}
        />
        {hasPlaces && (
          <DeviceTab
            key="new"
            tabLabel={groupStrings.otherFloor}
            sections={fresh}
            renderDevice={renderDevice}
            isShown={tab === NEW}
            listed={listed}
            hasSearch={fresh[0].devices.length > 0}
          />
        )}
        {hasPlaces &&
          floors.map(({ floor, sections: rooms }, index) => (
            <DeviceTab
              key={floor.floorid}
              tabLabel={floor.name}
              sections={rooms}
              renderDevice={renderDevice}
              isShown={tab === NEW + 1 + index}
              listed={listed}
              hasSearch={rooms.some(hasDevices)}
            />
          ))}
      </TabView>
      {sheet}
      <RoomSheet
        ref={roomSheet}
        canLeave={tab > NEW}
        onChoose={move}
        onHide={() => setIsChoosingRoom(false)}
      />
      {isTablet && <MoreAction ref={registerActionPanel} />}
    </Body>
  );
}

const hasDevices = ({ devices }: { devices: unknown[] }) => devices.length > 0;

const palette = common();
