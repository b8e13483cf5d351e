import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import { connection } from '@/connection';
import { joinDevices } from '@/store/actions/joinActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getListHcSelector } from '@/store/selectors/deviceSelectors';
import { settingStrings } from '@/strings';
import { Blur } from '@/ui/Blur';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';

export const stopButtonSize = { width: 240, height: 54 };

const RADIOS = ['zigbee', 'zwave'];

/**
 * Button that stops a hub from adding or removing devices. If the app doesn't know which hub it is, the button stops
 * all hubs. If it doesn't know the radio, the button stops both Zigbee and Z-Wave.
 */
export function StopJoinButton() {
  const dispatch = useAppDispatch();
  const { type, machc, bridgeKey } = useAppSelector(({ settings }) => settings.openNetWork);
  const hubs = useAppSelector(getListHcSelector);
  const isRemoval = type === 'devices_left';

  const stop = () => {
    for (const mac of machc ? [machc] : hubs.map((hub) => hub.mac)) {
      for (const radio of machc && bridgeKey ? [bridgeKey] : RADIOS) {
        if (isRemoval) connection.allowDeviceRemove(0, mac, radio).catch(() => {});
        else dispatch(joinDevices(0, mac, radio));
      }
    }
  };
  return (
    <PressArea onPress={stop} style={styles.button}>
      <Blur tint="dark" />
      <ActivityIndicator size="small" color="white" />
      <Text style={styles.title}>{isRemoval ? settingStrings.stopLeft : settingStrings.stopJoin}</Text>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  button: {
    ...stopButtonSize,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    borderRadius: 8,
    overflow: 'hidden',
  },
  title: { color: 'white', fontSize: common().FONT_SIZE_TITLE },
});
