import { useEffect, useRef, useState } from 'react';
import type { FlatListProps, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { device } from '@/platform/device';

/** In lengths of the view. On iPhones only the very end counts. */
const END_THRESHOLD = device.os === 'android' ? 0.5 : -0.001;
/** Movements that follow each other more closely belong to one gesture. */
const GESTURE_GAP_MS = 200;

export type PagedListProps<Item> = Omit<FlatListProps<Item>, 'data'> & { data: readonly Item[] };

/**
 * What a list needs to show the first rows of its data, and one page more for each gesture that scrolls to the end.
 */
export function usePages<Item>(props: PagedListProps<Item>, pageSize: number) {
  const [page, setPage] = useState(0);
  const newest = useRef({ props, page });
  newest.current = { props, page };
  const frame = useRef<number>(undefined);
  useEffect(() => () => cancelAnimationFrame(frame.current ?? 0), []);

  const [handlers] = useState(() => {
    let isGateOpen = false;
    let movedAt = Number.NEGATIVE_INFINITY;
    let view = 0;
    let content = 0;
    let offset = 0;

    const addPage = () => {
      if (!isGateOpen) return;
      isGateOpen = false;
      frame.current = requestAnimationFrame(() => {
        const { props: list, page: last } = newest.current;
        if (last < Math.floor(list.data.length / pageSize)) setPage(last + 1);
      });
    };
    // The list itself reports its end once only, which a short first page has used up before anyone scrolls.
    const lookForEnd = () => {
      if (view > 0 && content - offset - view <= Math.max(END_THRESHOLD * view, 1)) addPage();
    };
    const begin = () => {
      isGateOpen = true;
      lookForEnd();
    };
    // Nobody can scroll what ends above the lower edge.
    const fill = () => {
      if (view > 0 && content > 0 && content <= view) begin();
    };
    // Browsers, and lists that fit into their view, tell of movements but not where one begins.
    const move = () => {
      const now = performance.now();
      if (now - movedAt > GESTURE_GAP_MS) begin();
      movedAt = now;
    };

    return {
      onEndReached: addPage,
      onScrollBeginDrag: begin,
      onMomentumScrollBegin: begin,
      onLayout(event: LayoutChangeEvent) {
        view = event.nativeEvent.layout.height;
        newest.current.props.onLayout?.(event);
        fill();
      },
      onContentSizeChange(width: number, height: number) {
        content = height;
        newest.current.props.onContentSizeChange?.(width, height);
        fill();
      },
      onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
        newest.current.props.onScroll?.(event);
        offset = event.nativeEvent.contentOffset.y;
        if (device.platform === 'web') move();
        lookForEnd();
      },
      // Who walks through the rows by keyboard reaches the last one without a gesture.
      onFocus: begin,
      ...(device.os === 'android' && { onTouchMove: move, onWheel: move }),
    };
  });

  return {
    ...handlers,
    data: props.data.slice(0, pageSize * (page + 1)),
    onEndReachedThreshold: END_THRESHOLD,
  };
}
