import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, StyleSheet, Text, View } from 'react-native';
import { dismissOnDrag } from '@/platform/input/dismissOnDrag';
import { tabBarPadding } from '../bodies/EditorScreen';
import { renderLockableScrollView } from '../drag/LockableScrollView';
import { Icon } from '../Icon';
import { SmartSwipeRow } from '../rows/SmartSwipeRow';
import { common } from '../theme';
import { useSwipeRows } from './useSwipeRows';

export interface RowAction {
  title: string;
  iconName?: string;
  backgroundColor?: string;
  onPress: () => void;
}

interface SwipeListProps<Item> {
  items: readonly Item[];
  getKey: (item: Item) => string;
  renderItem: (item: Item, index: number) => ReactElement;
  /** Returns the button that a swipe reveals, or undefined if the user may not edit the item. */
  getAction?: (item: Item) => RowAction | undefined;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Shown if there are no items. */
  empty?: ReactElement;
  onScroll?: FlatListProps<Item>['onScroll'];
  refreshControl?: FlatListProps<Item>['refreshControl'];
}

/** List of rows that can be swiped to the left, which reveals a button. */
export function SwipeList<Item>({
  items,
  getKey,
  renderItem,
  getAction,
  header,
  footer,
  empty,
  onScroll,
  refreshControl,
}: SwipeListProps<Item>) {
  const swiping = useSwipeRows();
  return (
    <FlatList
      data={items}
      keyExtractor={getKey}
      renderItem={({ item, index }) => {
        const action = getAction?.(item);
        const row = swiping.getRowProps(getKey(item));
        return (
          <SmartSwipeRow
            {...row}
            right={action ? [createSwipeAction(action, swiping.close)] : []}
            style={styles.row}
          >
            {renderItem(item, index)}
          </SmartSwipeRow>
        );
      }}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={empty}
      onScroll={onScroll}
      scrollEventThrottle={16}
      renderScrollComponent={renderLockableScrollView}
      refreshControl={refreshControl}
      onScrollBeginDrag={swiping.close}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={dismissOnDrag}
      contentContainerStyle={styles.list}
    />
  );
}

export const createSwipeAction = (
  { title, iconName, backgroundColor = '#323656', onPress }: RowAction,
  close: () => void,
) => ({
  label: title,
  backgroundColor,
  onPress() {
    close();
    onPress();
  },
  component: () => (
    <View style={styles.action}>
      {!!iconName && <Icon name={iconName} size={24} color="white" />}
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
        {title}
      </Text>
    </View>
  ),
});

const styles = StyleSheet.create({
  list: { padding: 16, paddingBottom: tabBarPadding },
  row: { marginBottom: 8, borderRadius: 10 },
  // The gap is small, so that icon and title fit into the height of a row even with the largest font.
  action: { alignItems: 'center', gap: 2, paddingHorizontal: 4 },
  title: { color: 'white', fontSize: common().FONT_SIZE_CONTENT },
});
