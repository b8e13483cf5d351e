import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  DEVICE_TYPE,
  getActiveStatusDevice,
  getDefaultIconDevice,
  getDeviceName,
  getStatusDeviceFromVal,
} from '@/devices';
import { getLogDevices, loadMoreLogDevices } from '@/store/actions/eventLogActions';
import { clockTime } from '@/store/automations/dateTimeUtils';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { type DeviceLogEntry, logDevicesReselect } from '@/store/selectors/logSelectors';
import type { States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui';
import { DayList } from '@/ui/lists/DayList';
import { LogDateHeader } from '@/ui/lists/LogDateHeader';
import { Timeline } from '@/ui/lists/Timeline';
import { common } from '@/ui/theme';

/** What the devices of the home have reported. */
export function DeviceLogList(_props: { tabLabel: string }) {
  const dispatch = useAppDispatch();
  return (
    <DayList
      log={useAppSelector(logDevicesReselect)}
      keyOf={({ _id }) => String(_id)}
      renderDay={(date) => <LogDateHeader date={date} />}
      renderEntry={(entry) => <DeviceLogItem entry={entry} />}
      onRefresh={() => dispatch(getLogDevices())}
      onNext={() => dispatch(loadMoreLogDevices())}
    />
  );
}

const DeviceLogItem = memo(({ entry }: { entry: DeviceLogEntry }) => {
  const states = entry.states ?? entry.data?.states;
  const isActive = getActiveStatusDevice(entry, states);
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
            <Text style={styles.detail}>{clockTime(entry.time)}</Text>
          </View>
          <Text style={styles.detail}>
            {`${entry.roomInfo?.name ?? ''} - ${entry.floorInfo?.name ?? ''}`}
          </Text>
          <Text style={styles.detail}>
            {entry.type === DEVICE_TYPE.CAMERA ? cameraText(states) : getStatusDeviceFromVal(entry, states)}
          </Text>
        </View>
      </View>
    </Timeline>
  );
});

function cameraText(states?: States): string {
  const event = states?.CameraEvent;
  if (!event) return ' ';
  const { lineDetection, fieldDetection, sceneChangeDetection, normal } = deviceStrings;
  return { 1: lineDetection, 2: fieldDetection, 3: sceneChangeDetection }[Number(event.eventType)] ?? normal;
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
  detail: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
});
