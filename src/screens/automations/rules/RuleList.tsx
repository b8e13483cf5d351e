import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { connection } from '@/connection';
import { RuleRow } from '@/devices/cards/rules/RuleRow';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { deepCopy } from '@/store/automations/ruleForm';
import { withSent } from '@/store/automations/sentRules';
import { useCanEdit } from '@/store/hooks';
import { searchHasText } from '@/store/services/searchHelpers';
import type { RuleRecord } from '@/store/types';
import { ruleStrings } from '@/strings';
import { ActionSheet, SearchInput } from '@/ui';
import { EmptyNote } from '@/ui/lists/EmptyNote';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { uiStrings } from '@/ui/uiStrings';

interface RuleListProps {
  /** For the tabs around the list. */
  tabLabel: string;
  rules: RuleRecord[];
}

/** A shorter list is seen at a glance. */
const SEARCHED_OVER = 8;

export function RuleList({ rules }: RuleListProps) {
  const canEdit = useCanEdit();
  const [search, setSearch] = useState('');
  const copySheet = useRef<SheetHandle>(null);
  const [pressed, setPressed] = useState<RuleRecord>();

  const copy = () => {
    if (!pressed) return;
    const { ruleid: _, ...rule } = deepCopy(withSent(pressed));
    navigation.open('addOrEditRule', { rule, copyRule: true });
  };
  return (
    <>
      <SwipeList
        items={rules.filter(({ name }) => searchHasText(name, search))}
        keyOf={({ ruleid }) => String(ruleid)}
        header={
          rules.length > SEARCHED_OVER ? (
            <SearchInput
              width="100%"
              placeholder={ruleStrings.inputSearchRule}
              onChangeText={setSearch}
              style={styles.search}
            />
          ) : null
        }
        renderItem={(rule) => (
          <RuleRow
            rule={rule}
            onPress={canEdit ? () => navigation.open('addOrEditRule', { rule }) : undefined}
            onLongPress={
              canEdit
                ? () => {
                    setPressed(rule);
                    copySheet.current?.show();
                  }
                : undefined
            }
          />
        )}
        empty={
          rules.length > 0 ? (
            <EmptyNote text={uiStrings.nothingFound} />
          ) : (
            <EmptyNote text={emptyStrings.rules} canAdd={canEdit} />
          )
        }
        actionOf={canEdit ? switchOf : undefined}
      />
      <ActionSheet
        ref={copySheet}
        options={[{ title: ruleStrings.copyToNewRule, onPress: copy }]}
        bottomTitle={ruleStrings.cancel}
        defaultWidth
      />
    </>
  );
}

/** Takes a rule out of use, or back into it. */
function switchOf({ ruleid, enable }: RuleRecord) {
  const isOn = Number(enable) === 1;
  const title = isOn ? ruleStrings.disable : ruleStrings.enable;
  return {
    title,
    iconName: isOn ? 'sync-disabled' : 'cached',
    onPress: () =>
      runUnderVeil(() => connection.addOrEditRule([{ ruleid, enable: isOn ? 0 : 1 }]), {
        done: `${title} ${ruleStrings.actionRuleSuccess}`,
        isDone: hasSucceeded,
      }),
  };
}

const styles = StyleSheet.create({ search: { marginBottom: 16 } });
