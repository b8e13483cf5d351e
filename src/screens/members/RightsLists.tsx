import type { ReactElement } from 'react';
import { RuleRow } from '@/cards/rules/RuleRow';
import { Checkmark } from '@/cards/tile/Checkmark';
import { getIconScene } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import { getListRule, getListScene } from '@/store/selectors/ruleSelectors';
import type { Id, RuleRecord } from '@/store/types';
import { ChoiceRow } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';

interface RightsProps {
  /** Ids of the rules and scenes that the member may use. */
  ruleids: readonly Id[];
  onToggle: (ruleid: Id, isChosen: boolean) => void;
}

interface RightsListProps extends RightsProps {
  items: readonly RuleRecord[];
  emptyText: string;
  renderRow: (item: RuleRecord, isChosen: boolean, onPress: () => void) => ReactElement;
}

const keyOf = ({ ruleid }: RuleRecord) => String(ruleid);

function RightsList({ items, emptyText, renderRow, ruleids, onToggle }: RightsListProps) {
  const chosen = new Set(ruleids.map(String));
  return (
    <SwipeList
      items={items}
      getKey={keyOf}
      renderItem={(item) => {
        const isChosen = chosen.has(keyOf(item));
        return renderRow(item, isChosen, () => onToggle(item.ruleid, !isChosen));
      }}
      empty={<EmptyListMessage text={emptyText} />}
    />
  );
}

/**
 * List for choosing the rules that a member may use. No page shows this list or `SceneRights` yet: `MemberRights`
 * can only grant or remove the rights to all rules and scenes at once, by "Select all" and "Clear all".
 */
export const RuleRights = (props: RightsProps) => (
  <RightsList
    {...props}
    items={useAppSelector(getListRule)}
    emptyText={emptyStrings.rules}
    renderRow={(rule, isChosen, onPress) => <RuleRow rule={rule} isChosen={isChosen} onPress={onPress} />}
  />
);

export const SceneRights = (props: RightsProps) => (
  <RightsList
    {...props}
    items={useAppSelector(getListScene)}
    emptyText={emptyStrings.scenes}
    renderRow={({ name, iconkey }, isChosen, onPress) => (
      <ChoiceRow
        isMultiple
        leftIconName={getIconScene(iconkey).icon}
        leftTitle={name}
        isActive={isChosen}
        renderRight={() => <Checkmark isChosen={isChosen} />}
        onPress={onPress}
      />
    )}
  />
);
