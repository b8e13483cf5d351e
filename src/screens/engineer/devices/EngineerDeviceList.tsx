/*
 * Shows the home's devices in tabs and lets an installer act on a single row or on a chosen set.
 * `useSelection` holds the choice; the header and the panel of actions follow from its state, and
 * the rows report presses back through `toggle`. The visible tab writes what it lists to a shared
 * ref, from which "select all" takes its devices. Deleting and moving return requests, and a
 * successful one ends the selection.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { deleteDevices, getDeletionQuestion } from '@/cards/deviceManagement/changeDevice';
import { moveDevices } from '@/cards/deviceManagement/moveDevices';
import { useSelection } from '@/cards/deviceManagement/useSelection';
import { getAllTypeDevice } from '@/devices';
import { navigation } from '@/handles/navigation';
import { showSystemAlert } from '@/platform/phone/systemAlert';
import { getDeviceKey } from '@/store/automations/outputActions';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getListFullDevice } from '@/store/selectors/deviceSelectors';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings, groupStrings } from '@/strings';
import { ActionSheet, MoreAction, TabView } from '@/ui';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { registerMoreAction, useMoreAction } from '@/ui/panels/useMoreAction';
import { PressArea } from '@/ui/press/PressArea';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { uiStrings } from '@/ui/uiStrings';
import { colours, engineerSheetColours } from '../kit/colours';
import { EngineerPage, HeaderButton } from '../kit/EngineerPage';
import { selectDeviceTabs } from './deviceTabs';
import { EngineerDevicePage } from './EngineerDevicePage';
import { EngineerDeviceRow } from './EngineerDeviceRow';

/**
 * With this value as the filter, a page lists devices of different types. It is also the `type`
 * looked up among the options to find the checked one.
 */
const ALL_TYPES = '-1';

/** Lists all devices and IR remotes of the home, to rename and test them, and to move or delete several at once. */
export function EngineerDeviceList() {
  const devices = useAppSelector(getListFullDevice);
  const tabs = useAppSelector(selectDeviceTabs);
  const hasRooms = useAppSelector((state) => roomsSelector(state).length > 0);
  const canEdit = useCanEdit();
  const [activeTab, setActiveTab] = useState(0);
  const [filter, setFilter] = useState(ALL_TYPES);
  const filterSheet = useRef<SheetHandle>(null);
  const { choose: showOptions, sheet } = useChoiceSheet(engineerSheetColours);
  // `useRef` keeps the function of the first render and ignores later ones. The rows are memoized
  // and would all render again if they got a new function each time.
  const showOptionsRef = useRef(showOptions);

  const selection = useSelection(devices);
  const { chosen, isChoosing, isSelectAll } = selection;
  // Compared by key, because an IR remote has the id of its blaster and the id alone can't tell
  // them apart.
  const chosenKeys = new Set(chosen.map(getDeviceKey));
  const chosenText = groupStrings.selected(chosen.length);
  // If a request reports that it wasn't done, the selection stays, so the same devices can be
  // tried again. With several requests, the first success already ends it.
  const endAfterSuccess = ({ isDone }: { isDone: boolean }) => isDone && selection.end();

  // A ref rather than state, because it is only read on a press and writing to it needs no new
  // render.
  const listedDevices = useRef<DeviceRecord[]>([]);
  const confirmDelete = () =>
    showSystemAlert(deviceStrings.warning, getDeletionQuestion(chosen, devices), [
      { text: deviceStrings.cancel },
      {
        text: deviceStrings.confirm,
        // `chosen` is the selection of the render in which the question was asked, so exactly the
        // devices that the question named are deleted.
        onPress() {
          for (const request of deleteDevices(chosen, devices)) request.then(endAfterSuccess);
        },
      },
    ]);

  // Takes the panel away while the room screen is open. `onClose` has to reset it, otherwise the
  // panel would stay hidden for the rest of the selection.
  const [isChoosingRoom, setIsChoosingRoom] = useState(false);
  const chooseRoom = () => {
    setIsChoosingRoom(true);
    const text = deviceStrings.addDeviceToRoomSuccess;
    navigation.open('selectRoomAddDevice', {
      onClose: () => setIsChoosingRoom(false),
      onDoneSelect({ roomid }) {
        for (const request of moveDevices(chosen, roomid, { devices: text, remotes: text }))
          request.then(endAfterSuccess);
      },
    });
  };

  const hasChosen = chosen.length > 0;
  // With `isSelectAll` set, the panel stays even if nothing is chosen. Only its left button
  // remains then, in the normal text colour, as the other two need at least one chosen device.
  const hasPanel = isChoosing && (hasChosen || isSelectAll);
  useMoreAction(hasPanel && !isChoosingRoom, {
    containerStyle: styles.panel,
    leftButton: {
      iconName: 'done_all',
      iconColor: isSelectAll && hasChosen ? colours.accent : colours.text,
      accessibilityLabel: uiStrings.selectAll,
      // The ref is read at the moment of the press, so the current filter and search text of the
      // visible tab count.
      onPress: () => selection.chooseAll(listedDevices.current),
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
          onPress: confirmDelete,
        }
      : undefined,
  });

  // This is a new function on each render. The pages pass it to their lists as `extraData`, which
  // makes them render their items again when the choice changes; `memo` then skips the rows whose
  // props are still the same.
  const renderDevice = (device: DeviceRecord) => (
    <EngineerDeviceRow
      device={device}
      isChoosing={isChoosing}
      isChosen={chosenKeys.has(getDeviceKey(device))}
      onChoose={selection.toggle}
      showOptions={showOptionsRef.current}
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

  // A home without devices gets only the first tab and no filter sheet, which is why the filter
  // button calls `show` with `?.`.
  return (
    <EngineerPage title={isChoosing ? chosenText : deviceStrings.configDevices} right={buttons}>
      <TabView
        onChangeTab={({ i }) => setActiveTab(i)}
        scrollableTabBar={tabStrip}
        tabBarBackgroundColor="transparent"
        tabBarActiveTextColor={colours.text}
        tabBarInactiveTextColor={colours.text}
        tabBarUnderlineStyle={styles.underline}
      >
        {tabs.slice(0, devices.length ? tabs.length : 1).map(({ key, name, sections }, index) => (
          <EngineerDevicePage
            key={key}
            tabLabel={name ?? deviceStrings.otherFloor}
            sections={sections}
            filter={filter}
            renderDevice={renderDevice}
            isShown={index === activeTab}
            listedDevices={listedDevices}
          />
        ))}
      </TabView>
      {hasPanel && <View style={styles.belowPanel} />}
      {sheet}
      {devices.length > 0 && (
        <ActionSheet
          ref={filterSheet}
          colours={engineerSheetColours}
          renderCheckSelect
          checkSelect={types.findIndex(({ type }) => type === filter)}
          options={types.map(({ type, name }) => ({ title: name, onPress: () => setFilter(type) }))}
          bottomTitle={deviceStrings.cancel}
        />
      )}
      {isTablet && <MoreAction ref={registerMoreAction} />}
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

/**
 * Created once, so that the tab strip gets the same object on each render. It reads `styles` while
 * the module loads and must therefore stay below it.
 */
const tabStrip = { style: styles.strip, tabStyle: styles.tab };
