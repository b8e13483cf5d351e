import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { connection } from '@/connection';
import { runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { listGroupSelector } from '@/store/selectors/homeConfigSelectors';
import { searchHasText } from '@/store/services/searchHelpers';
import type { GroupRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { ButtonIcon, EditorScreen, FormRow, SearchInput } from '@/ui';
import { isTablet } from '@/ui/layout';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import { useRefreshControl } from '@/ui/lists/useRefreshControl';
import { uiStrings } from '@/ui/uiStrings';

/** The groups of the home. The devices of a group are switched together. */
export function GroupList() {
  const groups = useAppSelector(listGroupSelector);
  const canEdit = useCanEdit();
  const [search, setSearch] = useState('');
  const refreshControl = useRefreshControl(connection.getGroups);

  const [wasEmpty] = useState(groups.length === 0);
  useEffect(() => {
    if (wasEmpty) connection.getGroups().catch(() => {});
  }, [wasEmpty]);

  const emptyText =
    groups.length > 0 ? uiStrings.nothingFound : canEdit ? groupStrings.emptyGroup : emptyStrings.groups;
  return (
    <EditorScreen
      title={groupStrings.groupDevice}
      tabLabel={groupStrings.listGroup}
      hasBack={!isTablet}
      renderRight={
        canEdit
          ? () => (
              <ButtonIcon
                iconName="add"
                accessibilityLabel={groupStrings.addGroup}
                onPress={() => navigation.open('addOrEditGroupDevice')}
              />
            )
          : undefined
      }
      isList
    >
      <SwipeList
        items={groups.filter(({ name }) => searchHasText(name, search))}
        getKey={({ groupid }) => String(groupid)}
        refreshControl={refreshControl}
        header={
          groups.length > 0 || search ? (
            <SearchInput
              width="100%"
              placeholder={groupStrings.inputSearchGroup}
              onChangeText={setSearch}
              style={styles.search}
            />
          ) : null
        }
        empty={<EmptyListMessage text={emptyText} />}
        renderItem={(group) => (
          <FormRow
            leftTitle={group.name}
            style={Number(group.enable) === 0 && styles.off}
            onPress={() => navigation.open('addOrEditGroupDevice', { group })}
          />
        )}
        getAction={canEdit ? getSwitchAction : undefined}
      />
    </EditorScreen>
  );
}

function getSwitchAction({ groupid, name, enable }: GroupRecord) {
  const isOn = Number(enable) === 1;
  return {
    title: isOn ? groupStrings.disable : groupStrings.enable,
    iconName: isOn ? 'sync-disabled' : 'cached',
    onPress: () =>
      runWithLoading(() => connection.addOrEditGroup([{ groupid, enable: isOn ? 0 : 1 }]), {
        done: (isOn ? groupStrings.disabled : groupStrings.enabled)(name),
      }),
  };
}

const styles = StyleSheet.create({
  search: { marginBottom: 16 },
  off: { opacity: 0.4 },
});
