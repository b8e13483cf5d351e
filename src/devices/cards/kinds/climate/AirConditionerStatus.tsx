import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { type AirConditionerState, CLIMATE_WIDTH, modeRow, speedRow, swingRow } from './airConditioner';

const palette = common();

/** What an air conditioner does, at a glance. */
export function AirConditionerStatus({
  temp,
  roomTemp,
  stateOn,
  speed,
  swing,
  mode,
  offline = false,
}: AirConditionerState & { offline?: boolean }) {
  const fan = speedRow(speed);
  return (
    <View style={styles.status}>
      <View style={styles.line}>
        <Text style={[styles.link, offline && styles.offline]}>{offline ? 'Offline' : 'Online'}</Text>
        <Text style={styles.temperature}>{stateOn && temp ? `${temp}˚C` : '--'}</Text>
        <View style={styles.room}>
          <Icon name="ic-zw-heat-alarm" size={18} color="white" />
          <Text style={styles.text}>{`${roomTemp ?? '-'}˚C`}</Text>
        </View>
      </View>
      <View style={styles.line}>
        <Item icon={modeRow(mode)?.icon ?? 'icon-ir-ac-auto'} text={`${modeRow(mode)?.name ?? '--'} Mode`} />
        <Item icon="ic-zw-fan" text={`Fan ${fan?.speed ? fan.name : '--'}`} />
        <Item icon="icon-ir-ac-swing" text={`Swing ${swingRow(swing)?.name ?? '--'}`} />
      </View>
    </View>
  );
}

const Item = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.item}>
    <Icon name={icon} size={24} color="white" />
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  status: { width: CLIMATE_WIDTH, pointerEvents: 'none' },
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', marginBottom: 12 },
  link: {
    flex: 1,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    color: palette.STATUS_ONLINE_COLOR,
  },
  offline: { color: palette.COLOR_TEXT_DANGER },
  temperature: { fontSize: windowSize.width < 360 ? 42 : 54, color: palette.COLOR_TEXT_NORMAL },
  room: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: 4 },
  text: { fontSize: palette.FONT_SIZE_CONTENT, color: palette.COLOR_TEXT_NORMAL },
  // Equal thirds keep the fan in the middle, whatever the others' texts.
  item: { flex: 1, alignItems: 'center', gap: 6 },
});
