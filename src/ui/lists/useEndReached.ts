import { useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { device } from '@/platform/device';
import { useLatestRef } from '@/platform/views/useLatestRef';

/** Distance from the end at which more rows are loaded, in heights of the view. On iPhones only the very end counts. */
export const END_THRESHOLD = device.os === 'android' ? 0.5 : -0.001;
/** Scroll events that follow each other more closely belong to one gesture. */
const GESTURE_GAP_MS = 200;

interface ListEndOptions {
  /** Called once for each gesture that reaches the end. */
  onEnd: () => void;
  /** Ignores slow drags, and lists that are too short to scroll. */
  isFlingOnly?: boolean;
}

/** Returns the event handlers with which a list notices that the user wants more rows. */
export function useEndReached(options: ListEndOptions) {
  const newest = useLatestRef(options);

  const [handlers] = useState(() => {
    const isFlingOnly = options.isFlingOnly === true;
    let isGateOpen = false;
    let movedAt = Number.NEGATIVE_INFINITY;
    let view = 0;
    let content = 0;
    let offset = 0;

    const end = () => {
      if (!isGateOpen) return;
      isGateOpen = false;
      newest.current.onEnd();
    };
    // Checked here as well, because the list fires `onEndReached` only once. With a short first page that happens
    // before the user scrolls.
    const lookForEnd = () => {
      if (view > 0 && content - offset - view <= Math.max(END_THRESHOLD * view, 1)) end();
    };
    const begin = () => {
      isGateOpen = true;
      lookForEnd();
    };
    const drag = () => {
      if (!isFlingOnly) begin();
    };
    // Content that doesn't fill the view can't be scrolled, so it counts as scrolled to the end.
    const fill = () => {
      if (!isFlingOnly && view > 0 && content > 0 && content <= view) begin();
    };
    // Browsers, and lists that fit into their view, fire events during a gesture, but none when it begins.
    const move = () => {
      const now = performance.now();
      if (now - movedAt > GESTURE_GAP_MS) begin();
      movedAt = now;
    };

    return {
      onEndReached: end,
      onMomentumScrollBegin: begin,
      onLayout(event: LayoutChangeEvent) {
        view = event.nativeEvent.layout.height;
        fill();
      },
      onContentSizeChange(_width: number, height: number) {
        content = height;
        fill();
      },
      onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
        offset = event.nativeEvent.contentOffset.y;
        if (device.platform === 'web') move();
        lookForEnd();
      },
      onScrollBeginDrag: drag,
      // A keyboard user reaches the last row without any gesture.
      onFocus: drag,
      ...(device.os === 'android' && !isFlingOnly && { onTouchMove: move, onWheel: move }),
    };
  });
  return handlers;
}
