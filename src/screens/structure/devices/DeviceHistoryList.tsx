import { StyleSheet, Text, View } from 'react-native';
import {
  getActiveStatusDevice,
  getDefaultIconDevice,
  getDeviceName,
  getStatusDeviceFromVal,
} from '@/devices';
import { getLogDevice, loadMoreLogDevice } from '@/store/actions/eventLogActions';
import { clockTime } from '@/store/automations/dateTimeUtils';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { type DeviceLogEntry, logDeviceReselect } from '@/store/selectors/logSelectors';
import type { DeviceRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import { EditorScreen, Icon } from '@/ui';
import { DayList } from '@/ui/lists/DayList';
import { LogDateHeader } from '@/ui/lists/LogDateHeader';
import { common } from '@/ui/theme';

/** What a device has reported, the newest first. */
export function DeviceHistoryList({ device }: { device: DeviceRecord }) {
  const { devid } = device;
  const dispatch = useAppDispatch();
  const log = useAppSelector(logDeviceReselect);
  return (
    <EditorScreen title={getDeviceName(device)} tabLabel={dashboardStrings.deviceHistory} isList>
      <DayList
        // The log is the whole app's: until the first answer it holds another device's.
        log={log.option.device_id === devid ? log : { ...log, data: [] }}
        keyOf={({ _id }) => String(_id)}
        renderDay={(date) => <LogDateHeader date={date} />}
        renderEntry={(entry) => <DeviceHistoryItem entry={entry} />}
        isAlwaysNew
        onRefresh={() => dispatch(getLogDevice({ devid }))}
        onNext={() => dispatch(loadMoreLogDevice({ devid }))}
      />
    </EditorScreen>
  );
}

function DeviceHistoryItem({ entry }: { entry: DeviceLogEntry }) {
  const states = entry.states ?? entry.data?.states;
  const isActive = getActiveStatusDevice(entry, states);
  return (
    <View style={styles.entry}>
      <View style={styles.timeline}>
        <View style={styles.dot} />
      </View>
      <Icon
        name={getDefaultIconDevice(entry)}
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
        <Text style={styles.detail}>{getStatusDeviceFromVal(entry, states)}</Text>
      </View>
    </View>
  );
}

const palette = common();

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64 },
  timeline: {
    alignSelf: 'stretch',
    width: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 4,
    backgroundColor: palette.DEVICE_ICON_HISTORY_INACTIVE,
  },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: palette.DEVICE_ICON_HISTORY_INACTIVE },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', gap: 8 },
  name: { flex: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  detail: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
});
