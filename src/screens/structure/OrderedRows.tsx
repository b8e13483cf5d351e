import { useReducer } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual } from 'react-redux';
import { withSentChanges } from '@/store/edits/sentChanges';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import type { RootState } from '@/store/rootState';
import { Row, SmartSwipeRow, tabBarPadding } from '@/ui';
import { SortableList } from '@/ui/drag/SortableList';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { createSwipeAction, type RowAction } from '@/ui/lists/SwipeList';
import { useRefreshControl } from '@/ui/lists/useRefreshControl';
import { useSwipeRows } from '@/ui/lists/useSwipeRows';
import { PressArea } from '@/ui/press/PressArea';
import { fixedRowHeight } from '@/ui/rows/rowGeometry';

interface OrderedRowsProps<Item> {
  type: 'floors' | 'rooms';
  selectItems: (state: RootState) => Item[];
  emptyText: string;
  keyOf: (item: Item) => string;
  iconName?: string;
  onPress: (item: Item) => void;
  getRemovalAction: (item: Item) => RowAction;
  /** Saves the new order. Resolves to whether that has worked. */
  onReorder: (items: Item[]) => Promise<boolean>;
  load: () => Promise<unknown>;
}

/**
 * A list of floors, or of the rooms on a floor. Users who may edit can drag rows to reorder them, and swipe a row to
 * delete it.
 */
export function OrderedRows<Item extends { name: string }>({
  type,
  selectItems,
  emptyText,
  keyOf,
  iconName,
  onPress,
  getRemovalAction,
  onReorder,
  load,
}: OrderedRowsProps<Item>) {
  const canEdit = useCanEdit();
  const items = useAppSelector((state) => selectItems(withSentChanges(state, [type])), shallowEqual);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const swiping = useSwipeRows();
  const refreshControl = useRefreshControl(load);
  const saveOrder = async (dropped: Item[]) => {
    const isSaved = await onReorder(dropped);
    redraw();
    return isSaved;
  };
  return (
    <SortableList
      data={items}
      keyOf={keyOf}
      rowHeight={fixedRowHeight + GAP}
      isEnabled={canEdit}
      header={items.length === 0 && <EmptyListMessage text={emptyText} canAdd={canEdit} />}
      onDrop={(dropped, hasMoved) => (hasMoved ? saveOrder(dropped) : undefined)}
      refreshControl={refreshControl}
      onScrollBeginDrag={swiping.close}
      contentContainerStyle={styles.list}
      renderItem={(item, handleProps) => (
        <SmartSwipeRow
          {...swiping.getRowProps(keyOf(item))}
          right={canEdit ? [createSwipeAction(getRemovalAction(item), swiping.close)] : []}
          style={styles.row}
        >
          <PressArea {...handleProps} onPress={() => onPress(item)}>
            <Row
              height={fixedRowHeight}
              leftIconName={iconName}
              leftTitle={item.name}
              rightIconName="chevron-right"
            />
          </PressArea>
        </SmartSwipeRow>
      )}
    />
  );
}

const GAP = 8;

const styles = StyleSheet.create({
  list: { padding: 16, paddingBottom: tabBarPadding },
  row: { height: fixedRowHeight, borderRadius: 10 },
});
