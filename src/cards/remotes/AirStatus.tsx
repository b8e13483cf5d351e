import { StyleSheet, Text, View } from 'react-native';
import { getAirConditionerText } from '@/devices';
import { getOwnValue } from '@/devices/keyTable';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { common } from '@/ui/theme';

interface AirStatusProps {
  isOn: boolean;
  /** The setting to show. Without it, all values show as dashes. */
  setting?: { temp: number; mode: string; fan: string; swing: string };
}

const MODE_ICONS: Readonly<Record<string, string>> = {
  heat: 'icon-ir-ac-heat',
  dry: 'icon-ir-ac-dry',
  cool: 'icon-ir-ac-cool',
};

const color = common().IR_COLOR_ACTIVE;

/** Shows the setting that was last sent to an air conditioner. */
export function AirStatus({ isOn, setting }: AirStatusProps) {
  const { temp, mode = '--', fan = '--', swing = '--' } = setting ?? {};
  return (
    <View role="status" style={[styles.status, !isOn && styles.off]}>
      <Text style={styles.temperature}>{temp === undefined ? '--' : `${temp}˚C`}</Text>
      <View style={styles.line}>
        <Item
          icon={getOwnValue(MODE_ICONS, mode.toLowerCase()) ?? 'icon-ir-ac-auto'}
          text={`${deviceStrings.modeIr}: ${getAirConditionerText(mode)}`}
        />
        <Item icon="ic-zw-fan" text={`${deviceStrings.irFan}: ${getAirConditionerText(fan)}`} />
        <Item icon="icon-ir-ac-swing" text={`${deviceStrings.swing}: ${getAirConditionerText(swing)}`} />
      </View>
    </View>
  );
}

const Item = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.item}>
    <Icon name={icon} size={24} color={color} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  status: { alignItems: 'center', gap: 8, marginBottom: 24 },
  off: { opacity: 0.6 },
  temperature: { fontSize: 54, fontWeight: '500', color },
  line: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-around' },
  item: { flexShrink: 1, alignItems: 'center', gap: 6 },
  text: { fontSize: common().FONT_SIZE_CONTENT, textAlign: 'center', color },
});
