import { useMemo } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { requirePin, runIfUserCanUndo } from '@/cards/pin/requirePin';
import { type AlarmLevel, armedDevids } from '@/store/automations/alarmRules';
import { useAppSelector, useAppStore } from '@/store/hooks';
import type { RootState } from '@/store/rootState';
import { getListRuleSecurityDeviceSensor, listUsers } from '@/store/selectors/homeConfigSelectors';
import { currentUserId, findMember } from '@/store/selectors/memberSelectors';
import { listDeviceSecuritySelector } from '@/store/selectors/securitySelectors';
import type { DeviceRecord } from '@/store/types';
import { commonStrings } from '@/strings';
import { EditorScreen, RowSwitch, tabBarPadding } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { common } from '@/ui/theme';
import { arm, disarm } from './arming';
import { type ArmingRow, armingRows } from './armingRows';
import { ReportedStateSwitch } from './ReportedStateSwitch';
import { SecurityDeviceRow } from './SecurityDeviceRow';

/** Arms and disarms the home as a whole, by floor, by room and by device. */
export function ListDeviceSecurity() {
  const devices = useAppSelector(listDeviceSecuritySelector);
  const alarmRules = useAppSelector(getListRuleSecurityDeviceSensor);
  const rows = useMemo(() => armingRows(devices), [devices]);
  const armed = useMemo(() => armedDevids(alarmRules), [alarmRules]);
  const change = useArming();

  const renderRow = ({ item: { level, devices: own } }: { item: ArmingRow }) => {
    const share = armedShare(own, armed);
    const { alarm, partlyArmed, disAlarm } = commonStrings;
    const look = {
      isOn: share === 'all',
      state: { all: alarm, some: partlyArmed, none: disAlarm }[share],
      onPress: () => change(level, own, share === 'all'),
    };
    if (level === 'device') return <SecurityDeviceRow device={own[0]} {...look} />;
    const title =
      level === 'floor'
        ? `${commonStrings.floor}: ${own[0].floorName}`
        : `${commonStrings.room}: ${own[0].roomName}`;
    return (
      <View style={styles.heading}>
        <Text role="heading" style={[styles.title, level === 'floor' && styles.floor]}>
          {title}
        </Text>
        <ReportedStateSwitch name={title} {...look} />
      </View>
    );
  };

  const share = armedShare(devices, armed);
  const { enableAll, someArmed, disableAll } = commonStrings;
  return (
    <EditorScreen title={commonStrings.deviceSecuritySetting} tabLabel={commonStrings.setting} isList>
      <FlatList
        data={rows}
        extraData={armed}
        keyExtractor={({ key }) => key}
        renderItem={renderRow}
        ListHeaderComponent={
          devices.length > 0 ? (
            <RowSwitch
              borderRadius
              leftTitle={{ all: enableAll, some: someArmed, none: disableAll }[share]}
              accessibilityLabel={enableAll}
              isCheck={share === 'all'}
              switchDisable
              switchOnPress={() => change('home', devices, share === 'all')}
            />
          ) : null
        }
        ListEmptyComponent={<EmptyListMessage text={emptyStrings.devices} />}
        contentContainerStyle={styles.list}
      />
    </EditorScreen>
  );
}

/** Returns whether all, some or none of the devices are armed. */
function armedShare(devices: readonly DeviceRecord[], armed: Set<string>): 'all' | 'some' | 'none' {
  const isArmed = ({ devid }: DeviceRecord) => armed.has(String(devid));
  if (devices.every(isArmed)) return 'all';
  return devices.some(isArmed) ? 'some' : 'none';
}

/** Returns the press handler for the switches. Disarming requires the home's PIN. */
function useArming() {
  const store = useAppStore();
  return (level: AlarmLevel, devices: readonly DeviceRecord[], isArmed: boolean) => {
    const state = store.getState();
    const devids = devices.map(({ devid }) => devid);
    const alarm = { level, devices, homeName: state.homeStatus.home_name, user: addressOf(state) };
    if (isArmed) requirePin(() => void disarm(store, devids), 'createPinCode');
    else runIfUserCanUndo(() => void arm(store, alarm));
  };
}

/** Uses the list of members until the profile has arrived, because an alarm without an address would notify nobody. */
function addressOf(state: RootState) {
  const { email, phone } = state.config.userInfo;
  return email || phone ? { email, phone } : (findMember(listUsers(state), currentUserId(state)) ?? {});
}

const palette = common();
const styles = StyleSheet.create({
  list: { gap: 12, padding: 16, paddingBottom: tabBarPadding },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 16 },
  title: { flex: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
  floor: { fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_HEADER },
});
