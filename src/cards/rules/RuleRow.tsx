import { StyleSheet, Text } from 'react-native';
import { getStringShortTime } from '@/store/automations/dateTimeUtils';
import { repeatLine } from '@/store/automations/repeatSummary';
import type { RuleRecord } from '@/store/types';
import { ruleStrings } from '@/strings';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';

interface RuleRowProps {
  rule: RuleRecord;
  onPress?: () => void;
  onLongPress?: () => void;
}

/** A rule in a list, with when it holds. One that is switched off is dimmed. */
export const RuleRow = ({ rule, onPress, onLongPress }: RuleRowProps) => (
  <PressArea
    feedback="fade"
    onPress={onPress}
    onLongPress={onLongPress}
    style={[styles.row, Number(rule.enable) !== 1 && styles.off]}
  >
    <Text numberOfLines={1} style={[styles.text, styles.name]}>
      {rule.name}
    </Text>
    <Text numberOfLines={1} style={styles.text}>{`${ruleStrings.timer}: ${timerOf(rule)}`}</Text>
    <Text numberOfLines={1} style={styles.text}>
      {repeatLine(rule.in?.schedule?.repeat)}
    </Text>
  </PressArea>
);

function timerOf({ in: trigger }: RuleRecord): string {
  if (!trigger?.schedule) return ruleStrings.none;
  const { starttime, endtime } = trigger.schedule;
  const { from, to } = ruleStrings;
  return `${from} ${getStringShortTime(starttime)} ${to} ${getStringShortTime(endtime)}`;
}

const palette = common();
const styles = StyleSheet.create({
  row: {
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 10,
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
    userSelect: 'none',
  },
  off: { opacity: 0.4 },
  text: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_SMALL },
  name: { fontSize: palette.FONT_SIZE_TITLE },
});
