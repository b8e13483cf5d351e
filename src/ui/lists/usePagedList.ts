import { useEffect, useRef, useState } from 'react';
import type { FlatListProps, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { END_THRESHOLD, useEndReached } from './useEndReached';

export type PagedListProps<Item> = Omit<FlatListProps<Item>, 'data'> & { data: readonly Item[] };

/**
 * Returns the props with which a list shows the first page of its data, and one more page after each gesture that
 * scrolls to the end.
 */
export function usePagedList<Item>(props: PagedListProps<Item>, pageSize: number) {
  const [page, setPage] = useState(0);
  const latest = useLatestRef({ props, page });
  const frame = useRef<number>(undefined);
  useEffect(() => () => cancelAnimationFrame(frame.current ?? 0), []);

  const endReachedProps = useEndReached({
    onEnd() {
      frame.current = requestAnimationFrame(() => {
        const { props: list, page: last } = latest.current;
        if (last < Math.floor(list.data.length / pageSize)) setPage(last + 1);
      });
    },
  });
  const [handlers] = useState(() => ({
    ...endReachedProps,
    onLayout(event: LayoutChangeEvent) {
      latest.current.props.onLayout?.(event);
      endReachedProps.onLayout(event);
    },
    onContentSizeChange(width: number, height: number) {
      latest.current.props.onContentSizeChange?.(width, height);
      endReachedProps.onContentSizeChange(width, height);
    },
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      latest.current.props.onScroll?.(event);
      endReachedProps.onScroll(event);
    },
  }));

  return {
    ...handlers,
    data: props.data.slice(0, pageSize * (page + 1)),
    onEndReachedThreshold: END_THRESHOLD,
  };
}
