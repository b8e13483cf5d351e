import { useMemo } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { askForPin } from '@/devices/cards/pin/askForPin';
import { confirm, runUnderVeil } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { type AlarmLevel, alarmRule, armedDevids } from '@/store/automations/alarmRules';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { getListRuleSecurityDeviceSensor, getPinCode } from '@/store/selectors/homeConfigSelectors';
import { listDeviceSecuritySelector } from '@/store/selectors/securitySelectors';
import type { DeviceRecord } from '@/store/types';
import { commonStrings } from '@/strings';
import { EditorScreen, paddingOverTabBar, RowSwitch } from '@/ui';
import { common } from '@/ui/theme';
import { type ArmingRow, armingRows } from './armingRows';
import { disarm } from './disarm';
import { GuardedDevice } from './GuardedDevice';
import { HeldSwitch } from './HeldSwitch';

/** Arms and disarms the home as a whole, by floor, by room and by device. */
export function ListDeviceSecurity() {
  useAppSelector(({ config }) => config.language);
  const devices = useAppSelector(listDeviceSecuritySelector);
  const alarmRules = useAppSelector(getListRuleSecurityDeviceSensor);
  const rows = useMemo(() => armingRows(devices), [devices]);
  const armed = useMemo(() => armedDevids(alarmRules), [alarmRules]);
  const isArmed = (some: DeviceRecord[]) => some.every(({ devid }) => armed.has(String(devid)));
  const change = useArming(armed);

  const renderRow = ({ item: { level, devices: own } }: { item: ArmingRow }) => {
    const isOn = isArmed(own);
    const look = {
      isOn,
      state: isOn ? commonStrings.alarm : commonStrings.disAlarm,
      onPress: () => change(level, own, isOn),
    };
    if (level === 'device') return <GuardedDevice device={own[0]} {...look} />;
    const title =
      level === 'floor'
        ? `${commonStrings.floor}: ${own[0].floorName}`
        : `${commonStrings.room}: ${own[0].roomName}`;
    return (
      <View style={styles.heading}>
        <Text role="heading" style={[styles.title, level === 'floor' && styles.floor]}>
          {title}
        </Text>
        <HeldSwitch name={title} {...look} />
      </View>
    );
  };

  const isHomeArmed = isArmed(devices);
  return (
    <EditorScreen title={commonStrings.deviceSecuritySetting} tabLabel={commonStrings.setting} isList>
      <FlatList
        data={rows}
        extraData={armed}
        keyExtractor={({ key }) => key}
        renderItem={renderRow}
        ListHeaderComponent={
          <RowSwitch
            borderRadius
            leftTitle={isHomeArmed ? commonStrings.enableAll : commonStrings.disableAll}
            isCheck={isHomeArmed}
            switchDisable
            switchOnPress={() => change('home', devices, isHomeArmed)}
          />
        }
        contentContainerStyle={styles.list}
      />
    </EditorScreen>
  );
}

/** What a press on a switch leads to. Disarming takes the home's PIN. */
function useArming(armed: Set<string>) {
  const store = useAppStore();

  const arm = (level: AlarmLevel, devices: DeviceRecord[]) => {
    const { config, homeStatus } = store.getState();
    const rule = alarmRule({
      level,
      devices: devices.filter(({ devid }) => !armed.has(String(devid))),
      homeName: homeStatus.home_name,
      user: config.userInfo,
    });
    void runUnderVeil(() => connection.addOrEditRule([rule]));
  };

  return (level: AlarmLevel, devices: DeviceRecord[], isArmed: boolean) => {
    if (!isArmed) arm(level, devices);
    else if (getPinCode(store.getState())) {
      const devids = devices.map(({ devid }) => devid);
      askForPin(() => void disarm(store, devids));
    } else {
      confirm({
        message: commonStrings.warningCreatePinCode,
        confirmText: commonStrings.createPinCode,
        onConfirm: () => navigation.open('createPinCode'),
      });
    }
  };
}

const palette = common();
const styles = StyleSheet.create({
  list: { gap: 12, padding: 16, paddingBottom: paddingOverTabBar },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 16 },
  title: { flex: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
  floor: { fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_HEADER },
});
