import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useNewest } from '@/platform/views/useNewest';

export interface Finger {
  /** How far it is from where it began. */
  x: number;
  y: number;
  /** Its height on the screen. */
  screenY: number;
}

/** The part of the list's height, at each end, in which it scrolls. */
const EDGE = 0.05;
/** Points a second. */
const SPEED = 600;

/**
 * Scrolls a list as long as what is dragged over it is near one of its ends. `onDrag` learns how far the finger has
 * gone on the list's content, which moves away under a finger that rests.
 */
export function useEdgeScroll(draggedHeight: number, onDrag: (x: number, y: number) => void) {
  const newest = useNewest({ draggedHeight, onDrag });
  const list = useRef<ScrollView>(null);

  const [edge] = useState(() => {
    const view = { top: 0, height: 0, content: 0, offset: 0 };
    let startedAt = 0;
    let finger: Finger | undefined;
    let frame = 0;
    let frameAt = 0;

    const report = () => {
      if (finger) newest.current.onDrag(finger.x, finger.y + view.offset - startedAt);
    };
    /** -1 towards the beginning, 1 towards the end. */
    const direction = ({ screenY }: Finger): number => {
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
      drag(now: Finger) {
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
          // What comes while the list is scrolled from here tells of an earlier place.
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
