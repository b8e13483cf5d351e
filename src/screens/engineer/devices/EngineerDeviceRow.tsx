/*
 * Renders one device as a row of fixed height, in which it can be renamed, given another icon and
 * tested. Its status, offline state and hub are selected from the store, so the row updates by
 * itself when they change, while `memo` spares it the other renders of the list. Name edits go
 * through `useDeviceName` and icon changes through the sheet that the list provides. A test
 * command goes to the connection, or leads to the wake-up question if the device is offline.
 */
import { memo } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { changeIcon, renameRecord } from '@/cards/deviceManagement/changeDevice';
import { useDeviceName } from '@/cards/deviceManagement/useDeviceName';
import { connection } from '@/connection';
import {
  getActiveStatusDevice,
  getDefaultIconDevice,
  getDeviceKind,
  getIconByTypeForSetting,
  getMacHcFromHcs,
} from '@/devices';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import {
  checkDeviceOfflineSelector,
  statusDeviveSelector,
  versionStatusDeviveSelector,
} from '@/store/selectors/deviceSelectors';
import type { DeviceCommand, DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui';
import { inputTextStyle } from '@/ui/fonts';
import { CheckCircle } from '@/ui/press/CheckCircle';
import { PressArea } from '@/ui/press/PressArea';
import type { ActionSheetOption } from '@/ui/sheets/ActionSheet';
import { colours } from '../kit/colours';
import { confirmWakeUp } from './confirmWakeUp';

interface EngineerDeviceRowProps {
  device: DeviceRecord;
  isChoosing: boolean;
  isChosen: boolean;
  /** Pass the same `onChoose` and `showOptions` functions on each render, otherwise all rows render again. */
  onChoose: (device: DeviceRecord, isChosen: boolean) => void;
  showOptions: (options: readonly ActionSheetOption[]) => void;
}

/**
 * Defined outside the component, so that `useDeviceName` gets the same object on each render.
 */
const rename = { rename: renameRecord };

/** Row of a device or an IR remote in engineer mode, with its name, icon and test button. */
export const EngineerDeviceRow = memo(function EngineerDeviceRow({
  device,
  isChoosing,
  isChosen,
  onChoose,
  showOptions,
}: EngineerDeviceRowProps) {
  const states = useAppSelector((state) => statusDeviveSelector(state, device));
  const isOffline = useAppSelector((state) => checkDeviceOfflineSelector(state, device));
  // Called only for its subscription: the row renders again when this value changes, even if the
  // other selectors return the same as before.
  useAppSelector((state) => versionStatusDeviveSelector(state, device));
  // The row shows the last five characters, which is 'EE:FF' for 'AA:BB:CC:DD:EE:FF', or an empty
  // text if no hub is found.
  const hub = useAppSelector(({ homeConfig }) => getMacHcFromHcs(device, homeConfig.hcs));
  const nameField = useDeviceName(device, rename);
  const isActive = getActiveStatusDevice(device, states);
  // If there are no icons to choose from, the icon is drawn in a plain view instead of a press
  // area.
  const icons = getIconByTypeForSetting(device);
  // Undefined for kinds of device without a test button. It gets the current state, so that the
  // label and the command can depend on it.
  const test = getDeviceKind(device).testButton?.(isActive);
  // Used for the accessibility labels. The short id takes over while the name is empty, so that
  // the controls of different rows can still be told apart.
  const name = nameField.name || getShortId(device);

  // An offline device isn't sent the command, not even after it is woken; the button has to be
  // pressed again. A failed command is ignored here, and the row goes on showing the state from
  // the store.
  const send = (execution: DeviceCommand) => {
    if (isOffline) confirmWakeUp(device);
    else connection.controlDevices(String(device.devid), execution).catch(() => {});
  };
  const showIconOptions = () =>
    showOptions(
      icons.map((icon) => ({
        title: icon.name,
        leftIconName: icon.key,
        onPress: () => changeIcon(device, icon.key),
      })),
    );
  // The badge covers two cases: the device is offline, or the store has no states for it. If both
  // hold, offline decides the symbol and its colour.
  const icon = (
    <>
      <Icon name={getDefaultIconDevice(device, states)} size={40} color={isActive ? AMBER : colours.text} />
      {(isOffline || !states) && (
        <View style={styles.badge}>
          <Icon
            name={isOffline ? 'sync-disabled' : 'sync_problem'}
            size={22}
            color={isOffline ? colours.danger : ORANGE}
          />
        </View>
      )}
    </>
  );

  // The name is saved when its field loses focus. The "done" key has the same effect, because a
  // single-line field gives up focus on submit by default.
  return (
    <View style={styles.row}>
      {isChoosing && (
        <CheckCircle
          label={name}
          isChosen={isChosen}
          onPress={() => onChoose(device, !isChosen)}
          color={colours.accent}
          style={{ borderColor: isChosen ? colours.accent : colours.text }}
        />
      )}
      {icons.length ? (
        <PressArea
          accessibilityLabel={`${deviceStrings.changeIcon}: ${name}`}
          onPress={showIconOptions}
          style={styles.icon}
        >
          {icon}
        </PressArea>
      ) : (
        <View style={styles.icon}>{icon}</View>
      )}
      <View style={styles.middle}>
        <TextInput
          value={nameField.name}
          onChangeText={nameField.setName}
          onFocus={nameField.begin}
          onBlur={nameField.save}
          placeholder={deviceStrings.deviceName}
          placeholderTextColor={colours.note}
          accessibilityLabel={deviceStrings.deviceName}
          autoCorrect={false}
          returnKeyType="done"
          style={styles.name}
        />
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.note}>
            {(hub ?? '').slice(-5)}
          </Text>
          <Text numberOfLines={1} style={styles.note}>
            {getShortId(device)}
          </Text>
          <PressArea
            accessibilityLabel={`${deviceStrings.infomation}: ${name}`}
            hitSlop={8}
            onPress={() => navigation.open('deviceInfo', { device })}
            style={styles.link}
          >
            <Text numberOfLines={1} style={styles.linkText}>
              {deviceStrings.infomation}
            </Text>
          </PressArea>
        </View>
      </View>
      {test ? (
        <PressArea
          accessibilityLabel={`${deviceStrings[test.label]}: ${name}`}
          onPress={() => send(test.execution)}
          style={styles.button}
        >
          <Text style={styles.buttonText}>{deviceStrings[test.label]}</Text>
        </PressArea>
      ) : (
        <View style={styles.gap} />
      )}
    </View>
  );
});

/** Returns the short id that installers see on the hub: home, node and endpoint for a Z-Wave device. */
function getShortId({ brigde_key, devid }: DeviceRecord): string {
  // A Z-Wave `devid` of 'zwave-12345678-12-1' ends in the parts '12345678', '12' and '1' and gives
  // '5678-12-1'. With fewer than three parts, `endpoint` is undefined, and the last six characters
  // are returned as for other networks: 1234567 gives '234567'.
  const [home, node, endpoint] = String(devid).split('-').slice(-3);
  return brigde_key === 'zwave' && endpoint !== undefined
    ? `${home.slice(-4)}-${node}-${endpoint}`
    : String(devid).slice(-6);
}

/**
 * Also the height of the placeholders in `EngineerDevicePage`. It must be defined above `styles`,
 * which reads it while the module loads.
 */
export const ROW_HEIGHT = 82;
const AMBER = '#F5A623';
const ORANGE = '#F56B14';
/**
 * The least width of the test button and the exact width of the gap that replaces it, so names end
 * at the same place in both cases unless a label needs more room.
 */
const BUTTON_WIDTH = 72;

/**
 * `badge` lets touches through, so a press on it still reaches the icon below.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: ROW_HEIGHT,
    paddingHorizontal: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colours.line,
  },
  icon: { width: 52, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  badge: { position: 'absolute', top: 0, right: 0, pointerEvents: 'none' },
  middle: { flex: 1, minWidth: 0 },
  name: { height: 36, padding: 0, color: colours.text, fontSize: 17, ...inputTextStyle },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 6,
    maxWidth: 360,
  },
  note: { color: colours.note, fontSize: 12 },
  link: { paddingVertical: 4, borderRadius: 4, overflow: 'hidden' },
  linkText: { color: colours.accent, fontSize: 12 },
  button: {
    minWidth: BUTTON_WIDTH,
    alignItems: 'center',
    padding: 10,
    borderWidth: 1,
    borderColor: colours.text,
    borderRadius: 8,
    overflow: 'hidden',
  },
  buttonText: { color: colours.text, fontSize: 14 },
  gap: { width: BUTTON_WIDTH },
});
