import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';

export interface DragPosition {
  /** The finger's offset from where the drag began. */
  x: number;
  y: number;
  /** The finger's vertical position on the screen. */
  screenY: number;
}

/** Share of the list's height, at each end, in which a drag scrolls the list. */
const EDGE_RATIO = 0.05;
/** Scrolling speed in points per second. */
const SCROLL_SPEED = 600;

/**
 * Scrolls a list while something is dragged near one of its ends. `onDrag` receives the distance that the finger has
 * moved over the list's content. This distance also changes while the content scrolls under a resting finger.
 */
export function useEdgeScroll(draggedHeight: number, onDrag: (x: number, y: number) => void) {
  const latest = useLatestRef({ draggedHeight, onDrag });
  const list = useRef<ScrollView>(null);

  const [edge] = useState(() => {
    const view = { top: 0, height: 0, content: 0, offset: 0 };
    let startOffset = 0;
    let dragPosition: DragPosition | undefined;
    let frame = 0;
    let frameTime = 0;

    const report = () => {
      if (dragPosition) latest.current.onDrag(dragPosition.x, dragPosition.y + view.offset - startOffset);
    };
    /** Returns -1 to scroll towards the beginning, 1 towards the end, 0 for neither. */
    const getScrollDirection = ({ screenY }: DragPosition): number => {
      const margin = latest.current.draggedHeight / 2 + view.height * EDGE_RATIO;
      if (screenY - margin < view.top) return -1;
      return screenY + margin > view.top + view.height ? 1 : 0;
    };
    const scrollStep = (now: number) => {
      frame = requestAnimationFrame(scrollStep);
      const distance = dragPosition
        ? (getScrollDirection(dragPosition) * SCROLL_SPEED * Math.min(now - frameTime, 50)) / 1000
        : 0;
      frameTime = now;
      const offset = Math.max(0, Math.min(view.offset + distance, view.content - view.height));
      if (!distance || offset === view.offset) return;
      view.offset = offset;
      list.current?.scrollTo({ y: offset, animated: false });
      report();
    };

    return {
      start() {
        startOffset = view.offset;
        dragPosition = undefined;
        (list.current as unknown as MeasuredView | null)?.measureInWindow((_x, y) => {
          view.top = y;
        });
        frameTime = performance.now();
        frame = requestAnimationFrame(scrollStep);
      },
      drag(position: DragPosition) {
        dragPosition = position;
        report();
      },
      stop() {
        dragPosition = undefined;
        cancelAnimationFrame(frame);
      },
      scrollProps: {
        ref: list,
        scrollEventThrottle: 16,
        onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
          // While this hook scrolls the list, the events report outdated offsets.
          if (!dragPosition) view.offset = nativeEvent.contentOffset.y;
        },
        onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
          view.height = nativeEvent.layout.height;
        },
        onContentSizeChange: (_width: number, height: number) => {
          view.content = height;
        },
      },
    };
  });

  useEffect(() => edge.stop, [edge]);
  return edge;
}

interface MeasuredView {
  measureInWindow(callback: (x: number, y: number) => void): void;
}
