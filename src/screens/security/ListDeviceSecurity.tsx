import { useMemo } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { requirePin } from '@/cards/pin/requirePin';
import { connection } from '@/connection';
import { explainDeniedPermission } from '@/handles/explainDeniedPermission';
import { push } from '@/platform/phone/push';
import { type AlarmLevel, getArmedDevids } from '@/store/automations/alarmRules';
import { useAppSelector, useAppStore } from '@/store/hooks';
import type { RootState } from '@/store/rootState';
import { getListRuleSecurityDeviceSensor, listUsers } from '@/store/selectors/homeConfigSelectors';
import { findMember, selectCurrentUserId } from '@/store/selectors/memberSelectors';
import { listDeviceSecuritySelector } from '@/store/selectors/securitySelectors';
import { isFlagSet } from '@/store/slices/masterHub';
import type { DeviceRecord } from '@/store/types';
import { commonStrings } from '@/strings';
import { EditorScreen, RowSwitch, tabBarPadding } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { common } from '@/ui/theme';
import { arm, disarm } from './arming';
import { type ArmingRow, getArmingRows } from './armingRows';
import { ReportedStateSwitch } from './ReportedStateSwitch';
import { SecurityDeviceRow } from './SecurityDeviceRow';

/** Arms and disarms the home as a whole, by floor, by room and by device. */
export function ListDeviceSecurity() {
  const devices = useAppSelector(listDeviceSecuritySelector);
  const alarmRules = useAppSelector(getListRuleSecurityDeviceSensor);
  const rows = useMemo(() => getArmingRows(devices), [devices]);
  const armed = useMemo(() => getArmedDevids(alarmRules), [alarmRules]);
  // A lost connection to the cloud doesn't count, because the sensors still trigger alarms then.
  const isHubOffline = useAppSelector(
    ({ homeStatus: { is_connect, socket_local } }) => !socket_local && !isFlagSet(is_connect),
  );
  const change = useArming();

  const renderRow = ({ item: { level, devices: rowDevices } }: { item: ArmingRow }) => {
    const armedState = getArmedState(rowDevices, armed);
    const { alarm, partlyArmed, disAlarm } = commonStrings;
    const switchProps = {
      isOn: armedState === 'all',
      state: { all: alarm, some: partlyArmed, none: disAlarm }[armedState],
      onPress: () => change(level, rowDevices, armedState === 'all'),
    };
    if (level === 'device')
      return <SecurityDeviceRow device={rowDevices[0]} isHubOffline={isHubOffline} {...switchProps} />;
    const title =
      level === 'floor'
        ? `${commonStrings.floor}: ${rowDevices[0].floorName}`
        : `${commonStrings.room}: ${rowDevices[0].roomName}`;
    return (
      <View style={styles.heading}>
        <Text role="heading" style={[styles.title, level === 'floor' && styles.floor]}>
          {title}
        </Text>
        <ReportedStateSwitch name={title} {...switchProps} />
      </View>
    );
  };

  const armedState = getArmedState(devices, armed);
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
              leftTitle={{ all: enableAll, some: someArmed, none: disableAll }[armedState]}
              accessibilityLabel={enableAll}
              isCheck={armedState === 'all'}
              switchDisable
              switchOnPress={() => change('home', devices, armedState === 'all')}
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
function getArmedState(devices: readonly DeviceRecord[], armed: Set<string>): 'all' | 'some' | 'none' {
  const isArmed = ({ devid }: DeviceRecord) => armed.has(String(devid));
  if (devices.every(isArmed)) return 'all';
  return devices.some(isArmed) ? 'some' : 'none';
}

/** Returns the press handler for the switches. Disarming requires the home's PIN. */
function useArming() {
  const store = useAppStore();
  return async (level: AlarmLevel, devices: readonly DeviceRecord[], isArmed: boolean) => {
    const state = store.getState();
    const devids = devices.map(({ devid }) => devid);
    const alarm = { level, devices, homeName: state.homeStatus.home_name, user: getUserContact(state) };
    if (isArmed) requirePin(() => void disarm(store, devids), 'createPinCode');
    else if (await arm(store, alarm)) await requestPermissionOnce(store.getState());
  };
}

let hasRequestedPermission = false;

/**
 * Asks for the permission for notifications, or explains that no alarm will reach this phone. Asks only once until the
 * next start, because a tablet on the wall may not need any alarms.
 */
async function requestPermissionOnce({ config }: RootState): Promise<void> {
  if (hasRequestedPermission || !config.notify || connection.isBotMode()) return;
  hasRequestedPermission = true;
  const isDenied = (await push.requestPermission?.()) === false;
  if (isDenied) explainDeniedPermission(commonStrings.permissionsNotification);
}

/**
 * Returns the email address and phone number to which alarms are sent. Until the user's profile has loaded, takes them
 * from the list of members, because an alarm without an address or number would notify nobody.
 */
function getUserContact(state: RootState) {
  const { email, phone } = state.config.userInfo;
  return email || phone ? { email, phone } : (findMember(listUsers(state), selectCurrentUserId(state)) ?? {});
}

const palette = common();
const styles = StyleSheet.create({
  list: { gap: 12, padding: 16, paddingBottom: tabBarPadding },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 16 },
  title: { flex: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
  floor: { fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_HEADER },
});
