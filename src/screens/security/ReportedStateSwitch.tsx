import { StyleSheet, Text, View } from 'react-native';
import { Switch } from '@/ui/rows/Switch';
import { common } from '@/ui/theme';

interface ReportedStateSwitchProps {
  isOn: boolean;
  /** Text beside the switch. */
  state?: string;
  /** Accessibility label of the switch. */
  name: string;
  /** Places the text below the switch, for rows with little space. */
  isStacked?: boolean;
  onPress: () => void;
}

/** Switch that shows the state of the home. A press requests a change, but only the hub's report moves the switch. */
export const ReportedStateSwitch = ({
  isOn,
  state,
  name,
  isStacked = false,
  onPress,
}: ReportedStateSwitchProps) => (
  <View style={[styles.line, isStacked && styles.stack]}>
    {!!state && <Text style={[styles.state, isStacked && styles.below]}>{state}</Text>}
    <Switch
      disabled
      checked={isOn}
      accessibilityLabel={name}
      onColor={palette.SWITCH_ACTIVE_COLOR}
      offColor="rgba(128, 128, 128, 0.35)"
      thumbOnColor={palette.SWITCH_THUMB_ON_COLOR}
      onPress={onPress}
    />
  </View>
);

const palette = common();
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8, flexShrink: 1 },
  stack: { flexDirection: 'column-reverse', alignItems: 'center', gap: 4, width: 72 },
  below: { textAlign: 'center' },
  state: {
    flexShrink: 1,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_SMALL,
    textAlign: 'right',
  },
});
