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
const EDGE = 0.05;
/** Scrolling speed in points per second. */
const SPEED = 600;

/**
 * Scrolls a list while something is dragged near one of its ends. `onDrag` receives the finger's offset relative to the
 * list's content, which keeps changing while the content scrolls under a resting finger.
 */
export function useEdgeScroll(draggedHeight: number, onDrag: (x: number, y: number) => void) {
  const newest = useLatestRef({ draggedHeight, onDrag });
  const list = useRef<ScrollView>(null);

  const [edge] = useState(() => {
    const view = { top: 0, height: 0, content: 0, offset: 0 };
    let startedAt = 0;
    let finger: DragPosition | undefined;
    let frame = 0;
    let frameAt = 0;

    const report = () => {
      if (finger) newest.current.onDrag(finger.x, finger.y + view.offset - startedAt);
    };
    /** Returns -1 to scroll towards the beginning, 1 towards the end, 0 for neither. */
    const direction = ({ screenY }: DragPosition): number => {
      const reach = newest.current.draggedHeight / 2 + view.height * EDGE;
      if (screenY - reach < view.top) return -1;
      return screenY + reach > view.top + view.height ? 1 : 0;
    };
    const step = (now: number) => {
      frame = requestAnimationFrame(step);
      const way = finger ? (direction(finger) * SPEED * Math.min(now - frameAt, 50)) / 1000 : 0;
      frameAt = now;
      const offset = Math.max(0, Math.min(view.offset + way, view.content - view.height));
      if (!way || offset === view.offset) return;
      view.offset = offset;
      list.current?.scrollTo({ y: offset, animated: false });
      report();
    };

    return {
      start() {
        startedAt = view.offset;
        finger = undefined;
        (list.current as unknown as MeasuredView | null)?.measureInWindow((_x, y) => {
          view.top = y;
        });
        frameAt = performance.now();
        frame = requestAnimationFrame(step);
      },
      drag(now: DragPosition) {
        finger = now;
        report();
      },
      stop() {
        finger = undefined;
        cancelAnimationFrame(frame);
      },
      scrollProps: {
        ref: list,
        scrollEventThrottle: 16,
        onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
          // While this hook scrolls the list, the events report outdated offsets.
          if (!finger) view.offset = nativeEvent.contentOffset.y;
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
