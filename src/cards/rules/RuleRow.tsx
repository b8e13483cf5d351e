import { StyleSheet, Text, View } from 'react-native';
import { isSilenced, isSwitchedOn } from '@/store/automations/alarmRules';
import { getStringShortTime } from '@/store/automations/dateTimeUtils';
import { formatRepeatLine } from '@/store/automations/repeatSummary';
import type { RuleRecord } from '@/store/types';
import { ruleStrings } from '@/strings';
import { insetFocusRing } from '@/ui/press/focusRing';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { Checkmark } from '../tile/Checkmark';

interface RuleRowProps {
  rule: RuleRecord;
  onPress?: () => void;
  onLongPress?: () => void;
  /** Whether the rule is selected. Undefined in lists where rules can't be selected. */
  isChosen?: boolean;
}

/** Row of a rule in a list, with the hours and the days when the rule is active. A disabled rule is dimmed. */
export const RuleRow = ({ rule, onPress, onLongPress, isChosen }: RuleRowProps) => {
  const text = [styles.text, isChosen && styles.chosenText];
  return (
    <PressArea
      feedback="fade"
      onPress={onPress}
      onLongPress={onLongPress}
      role={isChosen === undefined ? 'button' : 'checkbox'}
      aria-checked={isChosen}
      style={[styles.row, isChosen && styles.chosen, !isSwitchedOn(rule) && styles.off]}
    >
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[text, styles.name]}>
          {rule.name}
        </Text>
        <Text numberOfLines={1} style={text}>{`${ruleStrings.timer}: ${formatTimer(rule)}`}</Text>
        <Text numberOfLines={1} style={text}>
          {formatRepeatLine(rule.in?.schedule?.repeat)}
        </Text>
        {isSilenced(rule) && <Text style={text}>{ruleStrings.notificationsOff}</Text>}
      </View>
      {isChosen !== undefined && <Checkmark isChosen={isChosen} />}
    </PressArea>
  );
};

function formatTimer({ in: trigger }: RuleRecord): string {
  if (!trigger?.schedule) return ruleStrings.none;
  const { starttime, endtime } = trigger.schedule;
  const { from, to } = ruleStrings;
  return `${from} ${getStringShortTime(starttime)} ${to} ${getStringShortTime(endtime)}`;
}

const palette = common();
const styles = StyleSheet.create({
  row: {
    ...insetFocusRing,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 10,
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
    userSelect: 'none',
  },
  chosen: { backgroundColor: palette.BACKGROUND_COLOR_BUTTON_ACTIVE },
  off: { opacity: 0.4 },
  texts: { flex: 1, gap: 4 },
  text: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_SMALL },
  chosenText: { color: palette.COLOR_TEXT_ACTIVE_ROW },
  name: { fontSize: palette.FONT_SIZE_TITLE },
});
