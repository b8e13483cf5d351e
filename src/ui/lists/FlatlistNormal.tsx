import { FlatList } from 'react-native';
import { type PagedListProps, usePagedList } from './usePagedList';

const PAGE_SIZE = 30;

export const keyByIndex = (_item: unknown, index: number) => `_${index}`;

/** A list that starts with 30 rows and adds 30 more each time the user has scrolled to the end. */
export function FlatlistNormal<Item>(props: PagedListProps<Item>) {
  return (
    <FlatList
      keyExtractor={keyByIndex}
      {...props}
      {...usePagedList(props, PAGE_SIZE)}
      initialNumToRender={PAGE_SIZE}
      removeClippedSubviews={false}
    />
  );
}
