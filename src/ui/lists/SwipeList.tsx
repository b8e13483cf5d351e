import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, StyleSheet, Text, View } from 'react-native';
import { dismissOnDrag } from '@/platform/input/dismissOnDrag';
import { paddingOverTabBar } from '../bodies/EditorScreen';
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
  keyOf: (item: Item) => string;
  renderItem: (item: Item, index: number) => ReactElement;
  /** What lies behind the right edge of a row; nothing for those who may not edit. */
  actionOf?: (item: Item) => RowAction | undefined;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** In place of the rows when there are none. */
  empty?: ReactElement;
  onScroll?: FlatListProps<Item>['onScroll'];
  refreshControl?: FlatListProps<Item>['refreshControl'];
}

/** Rows that slide to the left and uncover what can be done with them. */
export function SwipeList<Item>({
  items,
  keyOf,
  renderItem,
  actionOf,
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
      keyExtractor={keyOf}
      renderItem={({ item, index }) => {
        const action = actionOf?.(item);
        const row = swiping.row(keyOf(item));
        return (
          <SmartSwipeRow
            {...row}
            right={action ? [swipeAction(action, swiping.close)] : []}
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
      refreshControl={refreshControl}
      onScrollBeginDrag={swiping.close}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={dismissOnDrag}
      contentContainerStyle={styles.list}
    />
  );
}

export const swipeAction = (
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
  list: { padding: 16, paddingBottom: paddingOverTabBar },
  row: { marginBottom: 8, borderRadius: 10 },
  // Lower than a row, also with the largest letters.
  action: { alignItems: 'center', gap: 2, paddingHorizontal: 4 },
  title: { color: 'white', fontSize: common().FONT_SIZE_CONTENT },
});
