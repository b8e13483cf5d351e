/*
 * Shows one measurement as a white icon followed by the value and its unit, with no space between
 * them. Null, undefined and an empty string render nothing, while a zero is a real reading and
 * appears, for example as `0%`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui';
import { common } from '@/ui/theme';

const palette = common();

interface SensorReadingProps {
  iconName: string;
  value: number | string | null | undefined;
  unit: string;
}

/** Icon and value of a measurement. Renders nothing while the value is unknown. */
export const SensorReading = ({ iconName, value, unit }: SensorReadingProps) =>
  value == null || value === '' ? null : (
    <View style={styles.reading}>
      <Icon name={iconName} size={20} color="white" />
      <Text style={styles.text}>{`${value}${unit}`}</Text>
    </View>
  );

const styles = StyleSheet.create({
  reading: { flexDirection: 'row', alignItems: 'center', gap: 4, pointerEvents: 'none' },
  text: { color: 'white', fontSize: palette.FONT_SIZE_CONTENT },
});
