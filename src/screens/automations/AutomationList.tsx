/*
 * Filters the items by name and leaves their look to the caller's `renderItem`. Copying takes two
 * steps: the item is remembered while the action sheet is open, and the sheet's option then hands
 * a copy to `onCopy`. Enabling and disabling are sent straight to the connection, so the new state
 * appears once the caller passes changed `items`.
 */
import { type ReactElement, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { getSwitchedFields, isSwitchedOn } from '@/store/automations/alarmRules';
import { deepCopy } from '@/store/automations/ruleForm';
import { getLatestRecord } from '@/store/edits/sentChanges';
import { useAppStore, useCanEdit } from '@/store/hooks';
import { searchHasText } from '@/store/services/searchHelpers';
import type { RuleRecord } from '@/store/types';
import { ruleStrings } from '@/strings';
import { ActionSheet, SearchInput } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { SwipeList } from '@/ui/lists/SwipeList';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { uiStrings } from '@/ui/uiStrings';

interface AutomationListProps {
  /**
   * All items, before the search. Their number decides between "nothing found" and the text for an
   * empty list.
   */
  items: readonly RuleRecord[];
  placeholder: string;
  emptyText: string;
  /** Renders an item. `offerCopy` opens the menu for copying it, and is undefined for users who may not edit. */
  renderItem: (item: RuleRecord, offerCopy?: () => void) => ReactElement;
  copyTitle: string;
  /** Called with a copy of the item. The copy has no id. */
  onCopy: (copy: Partial<RuleRecord>) => void;
  /** Text of the banner after an item has been enabled or disabled. */
  getSwitchedText: (isOn: boolean, item: RuleRecord) => string;
}

/** Longer lists get a search field. */
const MAX_ITEMS_WITHOUT_SEARCH = 8;

/** A list of rules or scenes that can be searched, copied, enabled and disabled. */
export function AutomationList({
  items,
  placeholder,
  emptyText,
  renderItem,
  copyTitle,
  onCopy,
  getSwitchedText,
}: AutomationListProps) {
  // Without edit rights, the copy menu, the switch action and the hint for adding items are all
  // left out.
  const canEdit = useCanEdit();
  const store = useAppStore();
  // The search field stays while this is not empty, even if the list shrinks from 9 items to 8.
  // Otherwise the filter would go on working with no field to clear it.
  const [search, setSearch] = useState('');
  const copySheet = useRef<SheetHandle>(null);
  // Set before the sheet opens, because the sheet's option gets no argument that says which item
  // was pressed.
  const [itemToCopy, setItemToCopy] = useState<RuleRecord>();

  const offerCopy = (item: RuleRecord) => {
    setItemToCopy(item);
    copySheet.current?.show();
  };
  const copy = () => {
    if (!itemToCopy) return;
    // The item may have changed since the sheet opened, so the latest record wins and the
    // remembered one is the fallback. Taking `ruleid` out keeps the copy from being saved over its
    // original.
    const { ruleid, ...record } = deepCopy(
      getLatestRecord(store.getState(), 'rules', itemToCopy.ruleid) ?? itemToCopy,
    );
    onCopy(record);
  };
  const getSwitchAction = (item: RuleRecord) => {
    const isOn = isSwitchedOn(item);
    return {
      title: isOn ? ruleStrings.disable : ruleStrings.enable,
      iconName: isOn ? 'sync-disabled' : 'cached',
      // `item` still holds the state before the press, hence `!isOn` for the banner: disabling an
      // enabled rule asks for the text for false.
      onPress: () =>
        runWithLoading(() => connection.addOrEditRule([getSwitchedFields(item)], item), {
          done: getSwitchedText(!isOn, item),
          isDone: hasSucceeded,
        }),
    };
  };

  return (
    <>
      <SwipeList
        items={items.filter(({ name }) => searchHasText(name, search))}
        getKey={({ ruleid }) => String(ruleid)}
        header={
          items.length > MAX_ITEMS_WITHOUT_SEARCH || search ? (
            <SearchInput
              width="100%"
              placeholder={placeholder}
              onChangeText={setSearch}
              style={styles.search}
            />
          ) : null
        }
        renderItem={(item) => renderItem(item, canEdit ? () => offerCopy(item) : undefined)}
        empty={
          items.length > 0 ? (
            <EmptyListMessage text={uiStrings.nothingFound} />
          ) : (
            <EmptyListMessage text={emptyText} canAdd={canEdit} />
          )
        }
        getAction={canEdit ? getSwitchAction : undefined}
      />
      <ActionSheet
        ref={copySheet}
        options={[{ title: copyTitle, onPress: copy }]}
        bottomTitle={ruleStrings.cancel}
        defaultWidth
      />
    </>
  );
}

const styles = StyleSheet.create({ search: { marginBottom: 16 } });
