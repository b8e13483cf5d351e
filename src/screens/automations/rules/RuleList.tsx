import { RuleRow } from '@/cards/rules/RuleRow';
import { navigation } from '@/handles/navigation';
import { useCanEdit } from '@/store/hooks';
import type { RuleRecord } from '@/store/types';
import { ruleStrings } from '@/strings';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { AutomationList } from '../AutomationList';

interface RuleListProps {
  /** Read by the `TabView` around the list. */
  tabLabel: string;
  rules: readonly RuleRecord[];
}

export function RuleList({ rules }: RuleListProps) {
  const canEdit = useCanEdit();
  return (
    <AutomationList
      items={rules}
      placeholder={ruleStrings.inputSearchRule}
      emptyText={emptyStrings.rules}
      renderItem={(rule, offerCopy) => (
        <RuleRow
          rule={rule}
          onPress={canEdit ? () => navigation.open('addOrEditRule', { rule }) : undefined}
          onLongPress={offerCopy}
        />
      )}
      copyTitle={ruleStrings.copyToNewRule}
      onCopy={(rule) => navigation.open('addOrEditRule', { rule, copyRule: true })}
      getSwitchedText={(isOn) => (isOn ? ruleStrings.enabled : ruleStrings.disabled)}
    />
  );
}
