import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  DEVICE_TYPE,
  getActiveStatusDevice,
  getDefaultIconDevice,
  getDeviceName,
  getStatusDeviceFromVal,
} from '@/devices';
import { formatClockTime } from '@/store/automations/dateTimeUtils';
import type { DeviceLogRecord } from '@/store/selectors/logSelectors';
import type { States } from '@/store/types';
import { cameraStrings, deviceStrings } from '@/strings';
import { Icon } from '../Icon';
import { common } from '../theme';
import { Timeline } from './Timeline';

/** Log entry for something that a device has reported. `hasLocation` adds the room and the floor. */
export const DeviceLogRow = memo(
  ({ entry, hasLocation }: { entry: DeviceLogRecord; hasLocation?: boolean }) => {
    const states = entry.states ?? entry.data?.states;
    const isActive = getActiveStatusDevice(entry, states);
    const location = hasLocation && [entry.roomInfo?.name, entry.floorInfo?.name].filter(Boolean).join(' - ');
    return (
      <Timeline>
        <View style={styles.card}>
          <Icon
            name={getDefaultIconDevice(entry, states)}
            size={28}
            color={isActive ? palette.DEVICE_ICON_HISTORY_ACTIVE : palette.DEVICE_ICON_HISTORY_INACTIVE}
          />
          <View style={styles.texts}>
            <View style={styles.line}>
              <Text numberOfLines={2} style={styles.name}>
                {getDeviceName(entry)}
              </Text>
              <Text style={styles.detail}>{formatClockTime(entry.time)}</Text>
            </View>
            {!!location && <Text style={styles.detail}>{location}</Text>}
            <Text style={styles.detail}>{getStatusText(entry, states)}</Text>
          </View>
        </View>
      </Timeline>
    );
  },
);

/** A camera has no status text while nothing is detected. That is fine on a tile, but a log entry needs a text. */
function getStatusText(entry: DeviceLogRecord, states?: States): string {
  const status = getStatusDeviceFromVal(entry, states);
  if (entry.type !== DEVICE_TYPE.CAMERA || status.trim()) return status;
  return states?.CameraSnapshot && !states.CameraEvent ? cameraStrings.snapshot : deviceStrings.normal;
}

const palette = common();

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 10,
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', gap: 8 },
  name: { flex: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  detail: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: palette.FONT_WEIGHT_CONTENT,
  },
});
