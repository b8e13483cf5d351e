/*
 * Screen with the alarm status, the security rules and, except on tablets, the cameras. The list
 * writes its scroll position into an animated value that the title reads, so the bar can swap its
 * text for a small status without rendering the screen again. Tapping a rule opens it in the
 * editor, while swiping offers to switch it on or off.
 */
import { useRef } from 'react';
import { Animated } from 'react-native';
import { RuleRow } from '@/cards/rules/RuleRow';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getSwitchedFields, isSwitchedOn } from '@/store/automations/alarmRules';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getListRuleSecurity } from '@/store/selectors/ruleSelectors';
import type { RuleRecord } from '@/store/types';
import { ruleStrings } from '@/strings';
import { Body, ButtonIcon, CustomNavBar } from '@/ui';
import { isTablet } from '@/ui/layout';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import { CameraStrip } from './CameraStrip';
import { SecurityAlarmStatus } from './SecurityAlarmStatus';
import { SecurityTitle } from './SecurityTitle';

/** Shows whether the home is safe, and its security rules. Every member may switch these on and off. */
export function SecurityRuleList() {
  const rules = useAppSelector(getListRuleSecurity);
  // Decides only about adding rules. Opening and switching them don't depend on it.
  const canEdit = useCanEdit();
  // Kept in a ref because the list and the title must share one instance across renders; a new
  // value would lose the scroll position.
  const scrollOffset = useRef(new Animated.Value(0)).current;
  const add = () => navigation.open('addOrEditRule', { securityType: true });
  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar
        renderTitle={() => <SecurityTitle scrollOffset={scrollOffset} />}
        renderRight={
          canEdit
            ? () => <ButtonIcon iconName="add" accessibilityLabel={ruleStrings.addRule} onPress={add} />
            : undefined
        }
      />
      <SwipeList
        items={rules}
        getKey={({ ruleid }) => String(ruleid)}
        header={<SecurityAlarmStatus />}
        empty={<EmptyListMessage text={emptyStrings.rules} canAdd={canEdit} />}
        footer={isTablet ? null : <CameraStrip />}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollOffset } } }], {
          useNativeDriver: false,
        })}
        renderItem={(rule) => (
          <RuleRow rule={rule} onPress={() => navigation.open('addOrEditRule', { rule })} />
        )}
        getAction={getSwitchAction}
      />
    </Body>
  );
}

/**
 * Works out the action from the rule as it is now, so the label, the success message and the sent
 * fields agree. A rule can have enable set to 1 and still count as off, when its notifications are
 * silenced and it switches nothing.
 */
function getSwitchAction(rule: RuleRecord) {
  const isOn = isSwitchedOn(rule);
  return {
    title: isOn ? ruleStrings.disable : ruleStrings.enable,
    iconName: 'sync-disabled',
    onPress: () =>
      runWithLoading(() => connection.addOrEditRule([getSwitchedFields(rule)], rule), {
        done: isOn ? ruleStrings.disabled : ruleStrings.enabled,
        isDone: hasSucceeded,
      }),
  };
}
