import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeIcon } from '@/cards/deviceManagement/changeDevice';
import { isRemote } from '@/cards/deviceManagement/moveDevices';
import { LiveDevice } from '@/cards/live/LiveDevice';
import { getActiveStatusDevice, getIconByTypeForSetting, isIr } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import { statusDeviveSelector } from '@/store/selectors/deviceSelectors';
import type { DeviceRecord } from '@/store/types';
import { CheckCircle } from '@/ui/press/CheckCircle';
import { windowSize } from '@/ui/screenSize';
import type { ActionSheetOption } from '@/ui/sheets/ActionSheet';
import { common } from '@/ui/theme';
import { DeviceNameLine, useEditableDeviceName } from './DeviceNameLine';

/** Height of a row, and width of the tile in it. */
export const ROW_HEIGHT = Math.min(94, windowSize.width * 0.24);

/** Press handlers for an IR blaster's tile. They do nothing. The default handlers would open a remote's screen. */
export const blasterOpeners = { IR() {}, IRV2() {} };

interface DeviceRowProps {
  device: DeviceRecord;
  isChosen: boolean;
  /**
   * Called when the user selects or deselects the device. Without it, devices can't be selected. Pass the same
   * `onChoose` and `chooseFrom` functions on each render, otherwise all rows render again.
   */
  onChoose?: (device: DeviceRecord, isChosen: boolean) => void;
  chooseFrom: (options: readonly ActionSheetOption[]) => void;
}

/** Row of a device in the settings. The user can try the device out, rename it, and select it together with others. */
export const DeviceRow = memo(function DeviceRow({ device, isChosen, onChoose, chooseFrom }: DeviceRowProps) {
  const isActive = useAppSelector((state) =>
    getActiveStatusDevice(device, statusDeviveSelector(state, device)),
  );
  const field = useEditableDeviceName(device);
  const icons = getIconByTypeForSetting(device);
  return (
    <View style={styles.row}>
      <View style={[styles.device, isActive && styles.active]}>
        <LiveDevice
          device={device}
          width={ROW_HEIGHT}
          title={getShortId(device)}
          moreMenu={false}
          scaleOnPress={false}
          openers={isIr(device) && !isRemote(device) ? blasterOpeners : undefined}
        />
        <DeviceNameLine
          device={device}
          field={field}
          isActive={isActive}
          onChangeIcon={
            icons.length
              ? () =>
                  chooseFrom(
                    icons.map(({ key, name }) => ({
                      title: name,
                      leftIconName: key,
                      onPress: () => changeIcon(device, key),
                    })),
                  )
              : undefined
          }
        />
      </View>
      {onChoose && (
        <CheckCircle
          label={field.name || getShortId(device)}
          isChosen={isChosen}
          onPress={() => onChoose(device, !isChosen)}
          color={palette.DEVICE_ICON_COLOR_ACTIVE}
          style={[styles.circle, isChosen && styles.chosen]}
        />
      )}
    </View>
  );
});

/** The short id that is printed on the device's label. */
const getShortId = ({ brigde_key, macdev, devid }: DeviceRecord): string =>
  brigde_key === 'zigbee' && macdev ? macdev.slice(-4) : String(devid).slice(-6);

const palette = common();

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12 },
  device: {
    flex: 1,
    flexDirection: 'row',
    height: ROW_HEIGHT,
    gap: 4,
    borderRadius: 13,
    overflow: 'hidden',
    backgroundColor: palette.DEVICE_BACKGROUND_COLOR_INACTIVE,
  },
  active: { backgroundColor: palette.DEVICE_BACKGROUND_COLOR_ACTIVE },
  circle: { borderColor: palette.DEVICE_ICON_COLOR_INACTIVE },
  chosen: { backgroundColor: palette.DEVICE_BACKGROUND_COLOR_ACTIVE },
});
