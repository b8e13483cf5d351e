/*
 * Renders one device as a card and leaves the switch to `ReportedStateSwitch`. The arming state
 * and the press handler come from the parent, while the row itself reads from the store whether
 * the device is offline. Either that or an offline hub shows the warning.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import { checkDeviceOfflineSelector } from '@/store/selectors/deviceSelectors';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui';
import { common } from '@/ui/theme';
import { ReportedStateSwitch } from './ReportedStateSwitch';

interface SecurityDeviceRowProps {
  device: DeviceRecord;
  /**
   * Passed straight to the switch. The row keeps no copy, so a press changes nothing here until
   * the parent passes a new value.
   */
  isOn: boolean;
  /** Text that describes the state. */
  state: string;
  /** Whether the home's hub is offline, and all its devices with it. */
  isHubOffline?: boolean;
  onPress: () => void;
}

/** Card of a device, with its room, its floor and a switch. Marks an offline device, because it triggers no alarm. */
export function SecurityDeviceRow({ device, isOn, state, isHubOffline, onPress }: SecurityDeviceRowProps) {
  // Puts a two-line name on one line: "Door\nHall" becomes "Door, Hall". With a string pattern,
  // `replace` changes only the first line break. The result is also the accessibility label of the
  // switch.
  const name = getDeviceName(device).replace('\n', ', ');
  const isDeviceOffline = useAppSelector((rootState) => checkDeviceOfflineSelector(rootState, device));
  return (
    <View style={styles.card}>
      <View style={styles.column}>
        <Icon name={getDefaultIconDevice(device)} size={40} color={palette.DEVICE_ICON_COLOR_INACTIVE} />
        <Text numberOfLines={2} style={styles.text}>
          {name}
        </Text>
        {(isHubOffline || isDeviceOffline) && (
          <Text style={[styles.text, styles.offline]}>{deviceStrings.offline}</Text>
        )}
      </View>
      <View style={styles.column}>
        <Text numberOfLines={2} style={styles.text}>
          {device.roomName ?? ' '}
        </Text>
        <Text numberOfLines={2} style={styles.text}>
          {device.floorName ?? ' '}
        </Text>
      </View>
      <ReportedStateSwitch isStacked isOn={isOn} state={state} name={name} onPress={onPress} />
    </View>
  );
}

/**
 * Evaluated once when the module loads. The component above can use it because it reads it only
 * when it renders.
 */
const palette = common();
const styles = StyleSheet.create({
  card: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 10,
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
  column: { flex: 1, gap: 4 },
  text: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
  offline: { color: palette.COLOR_TEXT_DANGER },
});
