import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { deleteDevices, deletionQuestion } from '@/cards/settings/changeDevice';
import { moveDevices } from '@/cards/settings/moveDevices';
import { useSelection } from '@/cards/settings/useSelection';
import { getAllTypeDevice } from '@/devices';
import { navigation } from '@/handles/navigation';
import { systemAlert } from '@/platform/phone/systemAlert';
import { deviceKey } from '@/store/automations/outputActions';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getListFullDevice } from '@/store/selectors/deviceSelectors';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings, groupStrings } from '@/strings';
import { ActionSheet, MoreAction, TabView } from '@/ui';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { registerActionPanel, useActionPanel } from '@/ui/panels/useActionPanel';
import { PressArea } from '@/ui/press/PressArea';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { uiStrings } from '@/ui/uiStrings';
import { colours, engineerSheetColours } from '../kit/colours';
import { EngineerPage, HeaderButton } from '../kit/EngineerPage';
import { devicePlaces } from './devicePlaces';
import { EngineerDevicePage } from './EngineerDevicePage';
import { EngineerDeviceRow } from './EngineerDeviceRow';

const ALL_TYPES = '-1';

/** Lists all devices and IR remotes of the home, to rename and test them, and to move or delete several at once. */
export function EngineerDeviceList() {
  const devices = useAppSelector(getListFullDevice);
  const places = useAppSelector(devicePlaces);
  const hasRooms = useAppSelector((state) => roomsSelector(state).length > 0);
  const canEdit = useCanEdit();
  const [tab, setTab] = useState(0);
  const [filter, setFilter] = useState(ALL_TYPES);
  const filterSheet = useRef<SheetHandle>(null);
  const { choose: chooseFrom, sheet } = useChoiceSheet(engineerSheetColours);
  const openSheet = useRef(chooseFrom);

  const selection = useSelection(devices);
  const { chosen, isChoosing, isWhole } = selection;
  const chosenKeys = new Set(chosen.map(deviceKey));
  const chosenText = groupStrings.selected(chosen.length);
  const endAfterSuccess = ({ isDone }: { isDone: boolean }) => isDone && selection.end();

  const listed = useRef<DeviceRecord[]>([]);
  const askToDelete = () =>
    systemAlert(deviceStrings.warning, deletionQuestion(chosen, devices), [
      { text: deviceStrings.cancel },
      {
        text: deviceStrings.confirm,
        onPress() {
          for (const answer of deleteDevices(chosen, devices)) answer.then(endAfterSuccess);
        },
      },
    ]);

  const [isChoosingRoom, setIsChoosingRoom] = useState(false);
  const chooseRoom = () => {
    setIsChoosingRoom(true);
    const text = deviceStrings.addDeviceToRoomSuccess;
    navigation.open('selectRoomAddDevice', {
      onClose: () => setIsChoosingRoom(false),
      onDoneSelect({ roomid }) {
        for (const answer of moveDevices(chosen, roomid, { devices: text, remotes: text }))
          answer.then(endAfterSuccess);
      },
    });
  };

  const hasChosen = chosen.length > 0;
  const hasPanel = isChoosing && (hasChosen || isWhole);
  useActionPanel(hasPanel && !isChoosingRoom, {
    containerStyle: styles.panel,
    leftButton: {
      iconName: 'done_all',
      iconColor: isWhole && hasChosen ? colours.accent : colours.text,
      accessibilityLabel: uiStrings.selectAll,
      onPress: () => selection.chooseAll(listed.current),
    },
    middleButton:
      hasChosen && hasRooms
        ? { title: deviceStrings.addDeviceToRoom, color: colours.accent, onPress: chooseRoom }
        : undefined,
    rightButton: hasChosen
      ? {
          iconName: 'delete',
          iconColor: colours.text,
          accessibilityLabel: deviceStrings.removeDevice,
          onPress: askToDelete,
        }
      : undefined,
  });

  const renderDevice = (device: DeviceRecord) => (
    <EngineerDeviceRow
      device={device}
      isChoosing={isChoosing}
      isChosen={chosenKeys.has(deviceKey(device))}
      onChoose={selection.toggle}
      chooseFrom={openSheet.current}
    />
  );
  const types = getAllTypeDevice();
  const buttons = isChoosing ? (
    <PressArea onPress={selection.end} style={styles.cancel}>
      <Text style={styles.cancelText}>{deviceStrings.cancel}</Text>
    </PressArea>
  ) : (
    <>
      <HeaderButton
        iconName="filter-list"
        accessibilityLabel={types.find(({ type }) => type === filter)?.name ?? ''}
        onPress={() => filterSheet.current?.show()}
      />
      {canEdit && (
        <HeaderButton iconName="tune" accessibilityLabel={uiStrings.choose} onPress={selection.begin} />
      )}
    </>
  );

  return (
    <EngineerPage title={isChoosing ? chosenText : deviceStrings.configDevices} right={buttons}>
      <TabView
        onChangeTab={({ i }) => setTab(i)}
        scrollableTabBar={tabStrip}
        tabBarBackgroundColor="transparent"
        tabBarActiveTextColor={colours.text}
        tabBarInactiveTextColor={colours.text}
        tabBarUnderlineStyle={styles.underline}
      >
        {places.slice(0, devices.length ? places.length : 1).map(({ key, name, sections }, index) => (
          <EngineerDevicePage
            key={key}
            tabLabel={name ?? deviceStrings.otherFloor}
            sections={sections}
            filter={filter}
            renderDevice={renderDevice}
            isShown={index === tab}
            listed={listed}
          />
        ))}
      </TabView>
      {hasPanel && <View style={styles.belowPanel} />}
      {sheet}
      {devices.length > 0 && (
        <ActionSheet
          ref={filterSheet}
          look={engineerSheetColours}
          renderCheckSelect
          checkSelect={types.findIndex(({ type }) => type === filter)}
          options={types.map(({ type, name }) => ({ title: name, onPress: () => setFilter(type) }))}
          bottomTitle={deviceStrings.cancel}
        />
      )}
      {isTablet && <MoreAction ref={registerActionPanel} />}
    </EngineerPage>
  );
}

const styles = StyleSheet.create({
  strip: { height: 52, borderBottomColor: colours.line },
  tab: { height: 46, marginLeft: 5, marginRight: 20, paddingTop: 10 },
  underline: { height: 3, backgroundColor: colours.text },
  cancel: { padding: 10, borderRadius: 8, overflow: 'hidden' },
  cancelText: { color: colours.accent, fontSize: 16 },
  panel: { backgroundColor: colours.page, boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.15)' },
  belowPanel: { height: tabbarHeightContain },
});

const tabStrip = { style: styles.strip, tabStyle: styles.tab };
