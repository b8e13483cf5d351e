/*
 * Shows the favourite scenes as rows with a drag handle and saves their order after a drop that
 * moved something. The list gets its keys and rows from `keyOf` and `renderScene`, and `saveOrder`
 * turns the resulting array into pairs of scene id and position.
 */
import { StyleSheet } from 'react-native';
import { getIconScene } from '@/devices';
import { useAppSelector } from '@/store/hooks';
import { getListShortcutScenesWithOrder } from '@/store/selectors/shortcutSelectors';
import { Analitics } from '@/store/services/logs/Analitics';
import type { RuleRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import { Body, CustomNavBar, Row, SingleTabView } from '@/ui';
import { DragHandle } from '@/ui/drag/DragHandle';
import { type DragHandleProps, SortableList } from '@/ui/drag/SortableList';
import { bottomPadding, isTablet } from '@/ui/layout';
import { fixedRowHeight } from '@/ui/rows/rowGeometry';

/**
 * Space between rows. The list counts `fixedRowHeight + GAP` for each row while `renderScene`
 * draws only `fixedRowHeight`, so both places have to change together.
 */
const GAP = 8;

/** Screen for dragging the favourite scenes into a custom order. */
export function SortFavoriteScenes() {
  const scenes = useAppSelector(getListShortcutScenesWithOrder);
  // A row that is let go where it was picked up saves nothing. Otherwise every scene gets its
  // index as its order, from 0.
  const saveOrder = (sorted: RuleRecord[], hasMoved: boolean) => {
    if (hasMoved)
      Analitics.scenesFavoriteUpdateOrder(sorted.map(({ ruleid }, order) => ({ key: ruleid, order })));
  };
  return (
    <Body paddingLeft={false}>
      <CustomNavBar title={dashboardStrings.sort} />
      <SingleTabView tabLabel={dashboardStrings.sortScenesFavorite}>
        <SortableList
          data={scenes}
          keyOf={keyOf}
          renderItem={renderScene}
          rowHeight={fixedRowHeight + GAP}
          onDrop={saveOrder}
          contentContainerStyle={styles.list}
        />
      </SingleTabView>
    </Body>
  );
}

/**
 * Defined outside the component, like `renderScene`, so that the list gets the same functions on
 * each render.
 */
const keyOf = ({ ruleid }: RuleRecord): string => String(ruleid);

const renderScene = ({ name, iconkey }: RuleRecord, handleProps: DragHandleProps) => (
  <Row
    height={fixedRowHeight}
    borderRadius
    leftIconName={getIconScene(iconkey).icon}
    leftTitle={name}
    renderRight={() => (
      <DragHandle handleProps={handleProps} accessibilityLabel={`${dashboardStrings.sort}: ${name}`} />
    )}
  />
);

/**
 * On tablets the list is 452 wide: 420 for the rows and 16 of padding on either side.
 */
const styles = StyleSheet.create({
  list: {
    padding: 16,
    paddingBottom: bottomPadding,
    ...(isTablet && { width: 420 + 32, alignSelf: 'center' }),
  },
});
