import { FlatList, StyleSheet } from 'react-native';
import { connection } from '@/connection';
import { getIconScene } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import { selectCurrentUserId } from '@/store/selectors/memberSelectors';
import { getListScene, getListSceneEnable } from '@/store/selectors/ruleSelectors';
import { isFavouriteOf } from '@/store/selectors/shortcutSelectors';
import { dashboardStrings } from '@/strings';
import { Body, CustomNavBar, Row, SingleTabView } from '@/ui';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { getUserShortcutFields } from './getUserShortcutFields';

/** Lists the scenes, so that the user can choose the favourites. A row changes only after the hub's confirmation. */
export function ShortcutScenePicker({ onBack }: { onBack?: () => void }) {
  const scenes = useAppSelector(isTablet ? getListScene : getListSceneEnable);
  const user = useAppSelector(selectCurrentUserId);
  return (
    <>
      <CustomNavBar title={dashboardStrings.selectShortcutScene} onLeft={onBack} />
      <SingleTabView tabLabel={dashboardStrings.listScene}>
        <FlatList
          data={scenes}
          keyExtractor={({ ruleid }) => String(ruleid)}
          renderItem={({ item, index }) => {
            const isFavourite = isFavouriteOf(item, user);
            return (
              <Row
                role="checkbox"
                leftTitle={item.name}
                leftIconName={getIconScene(item.iconkey).icon}
                isActive={isFavourite}
                firstBorder={index === 0}
                lastBorder={index === scenes.length - 1}
                onPress={() =>
                  void connection.addOrEditRule([{ ...item, ...getUserShortcutFields(!isFavourite) }], item)
                }
              />
            );
          }}
          ListEmptyComponent={<EmptyListMessage text={emptyStrings.scenes} />}
          contentContainerStyle={styles.list}
        />
      </SingleTabView>
    </>
  );
}

export const ShortcutSceneList = () => (
  <Body>
    <ShortcutScenePicker />
  </Body>
);

const styles = StyleSheet.create({
  list: {
    gap: 5,
    paddingHorizontal: 16,
    paddingTop: 22,
    paddingBottom: 22 + (isTablet ? 0 : tabbarHeightContain),
  },
});
