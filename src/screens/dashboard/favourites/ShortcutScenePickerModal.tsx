/*
 * Lists the scenes in the store and lets the user mark each one as a favourite or take the mark
 * away. A press keeps no state here: `toggleFavourite` sends the edited rule over the connection,
 * and `isActive` is worked out from the store on each render, so a row follows the store and not
 * the finger.
 */
import { FlatList, StyleSheet } from 'react-native';
import { connection } from '@/connection';
import { getIconScene } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import { currentUserId } from '@/store/selectors/memberSelectors';
import { getListScene } from '@/store/selectors/ruleSelectors';
import { isFavouriteOf } from '@/store/selectors/shortcutSelectors';
import type { Id, RuleRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import { CustomNavBar, Row, SingleTabView } from '@/ui';

/** Tablets: where the user chooses the favourite scenes. A row changes when the hub has confirmed it. */
export function ShortcutScenePickerModal({ onBack }: { onBack?: () => void }) {
  const scenes = useAppSelector(getListScene);
  const user = useAppSelector(currentUserId);
  return (
    <>
      <CustomNavBar title={dashboardStrings.selectShortcutScene} onLeft={() => onBack?.()} />
      <SingleTabView tabLabel={dashboardStrings.listScene}>
        <FlatList
          data={scenes}
          keyExtractor={({ ruleid }) => String(ruleid)}
          renderItem={({ item, index }) => (
            <Row
              width="100%"
              leftTitle={item.name}
              leftIconName={getIconScene(item.iconkey).icon}
              isActive={isFavouriteOf(item, user)}
              firstBorder={index === 0}
              lastBorder={index === scenes.length - 1}
              onPress={() => toggleFavourite(item, user)}
            />
          )}
          contentContainerStyle={styles.list}
        />
      </SingleTabView>
    </>
  );
}

/** Only the user's own entry is sent: the hub keeps those of the other members. */
export function toggleFavourite(scene: RuleRecord, user?: Id): void {
  // The flag is the opposite of the present state: a scene that is already a favourite gets `'0'`,
  // any other gets `'1'`.
  const flag = isFavouriteOf(scene, user) ? '0' : '1';
  // The whole rule goes out with its two shortcut fields replaced. For user 7 adding a scene,
  // `shortcut_by_user` is `{ '7': '1' }`.
  connection.addOrEditRule([{ ...scene, shortcut: flag, shortcut_by_user: { [String(user)]: flag } }]);
}

const styles = StyleSheet.create({ list: { gap: 5, paddingHorizontal: 16, paddingVertical: 22 } });
