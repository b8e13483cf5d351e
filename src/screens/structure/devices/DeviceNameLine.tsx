import { StyleSheet, Text, View } from 'react-native';
import { renameDevice } from '@/cards/deviceManagement/changeDevice';
import { useDeviceName } from '@/cards/deviceManagement/useDeviceName';
import { getMacHcFromHcs } from '@/devices';
import { navigation } from '@/handles/navigation';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ButtonIcon, RowInput2 } from '@/ui';
import { PressArea } from '@/ui/press/PressArea';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';

/**
 * Returns the state of the text field for a device's name. If renaming fails, the field shows the old name, if there is
 * one. A speaker's field keeps the typed name, so that the user can try again.
 */
export const useEditableDeviceName = (device: DeviceRecord) =>
  useDeviceName(device, { rename: renameDevice, keepsText: device.type === 'SPEAKER' });

interface DeviceNameLineProps {
  device: DeviceRecord;
  field: ReturnType<typeof useDeviceName>;
  isActive?: boolean;
  onChangeIcon?: () => void;
}

/** The right-hand part of a row in the device settings: name, hub, and buttons for the icon and the details. */
export function DeviceNameLine({ device, field, isActive = false, onChangeIcon }: DeviceNameLineProps) {
  const hcs = useAppSelector(({ homeConfig }) => homeConfig.hcs);
  const canEdit = useCanEdit();
  const color = isActive ? palette.DEVICE_TEXT_COLOR_ACTIVE : palette.DEVICE_TEXT_COLOR_INACTIVE;
  return (
    <View style={styles.lines}>
      <RowInput2
        height={30}
        borderRadius
        backgroundColor={palette.INPUT_BACKGROUND_FORCUS}
        placeholder={deviceStrings.deviceName}
        placeholderTextColor={color}
        accessibilityLabel={deviceStrings.deviceName}
        value={field.name}
        editable={canEdit}
        returnKeyType="done"
        enableRightButton={false}
        onChangeText={field.setName}
        onFocus={field.begin}
        onBlur={field.save}
        inputStyle={{ color, fontSize: palette.FONT_SIZE_CONTENT }}
        style={styles.field}
      />
      <View style={styles.line}>
        <Text numberOfLines={1} style={[styles.label, styles.hub, { color }]}>
          {(getMacHcFromHcs(device, hcs) ?? '').slice(-5)}
        </Text>
        {canEdit && onChangeIcon && (
          <PressArea onPress={onChangeIcon} style={styles.icon}>
            <Text numberOfLines={1} style={[styles.label, { color }]}>
              {deviceStrings.changeIcon}
            </Text>
          </PressArea>
        )}
        <ButtonIcon
          iconName="info"
          accessibilityLabel={`${deviceStrings.infomation}: ${field.name}`}
          size={18}
          iconColor={isActive ? palette.DEVICE_ICON_COLOR_ACTIVE : palette.DEVICE_ICON_COLOR_INACTIVE}
          onPress={() => navigation.open('detailDeviceSetting', { device: { ...device, name: field.name } })}
        />
      </View>
    </View>
  );
}

const palette = common();

const styles = StyleSheet.create({
  lines: { flex: 1, gap: 4, justifyContent: 'center', paddingRight: 4 },
  field: { paddingLeft: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: {
    flexShrink: 1,
    paddingHorizontal: 3,
    paddingVertical: 4,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: palette.INPUT_BACKGROUND_FORCUS,
    // Uses a smaller font on narrow phones, where the hub's id and the two buttons would otherwise not fit.
    fontSize: windowSize.width < 360 ? 12 : palette.FONT_SIZE_SMALL,
  },
  hub: { flexShrink: 0, marginRight: 'auto' },
  icon: { flexShrink: 1, borderRadius: 6, overflow: 'hidden' },
});
